import { lruMemoize } from 'reselect'
import {
  type Callbacks,
  MEETUPEVENTS_CALENDAR_REMOVE,
  MEETUPEVENTS_CALENDAR_SET,
  MEETUPEVENTS_INTEREST,
  MEETUPEVENTS_INVITE,
  MEETUPEVENTS_JOIN,
  MEETUPEVENTS_LEAVE,
  MEETUPEVENTS_TICKET_GET,
  navigate,
} from '../../core/actions'
import type { Id } from '../../core/api'
import type { Dispatch } from '../../core/store'
import type { AppState } from '..'
import { connect } from '../connect'
import { isSignedIn } from '../users/auth'
import { getCurrentUserId } from '../users/me'
import { getMeetupEventById, type MeetupEventRecord } from './meetupEventDetails'
import { isMeetupAwaited } from './participation'

type Own = { id: Id }

type Shown = Partial<MeetupEventRecord> & {
  isSignedIn: boolean
  currentUserId: Id | null
  /** The user wanted to join the meetup before signing in, and still can. */
  autoJoin: boolean
}

const isOpen = (meetup?: MeetupEventRecord) =>
  meetup !== undefined &&
  !meetup.joined &&
  !meetup.isHost &&
  meetup.temporal_status !== 'past' &&
  meetup.status !== 'checked_in'

function mapState(state: AppState, { id }: Own): Shown {
  const meetup = getMeetupEventById(state, id)
  return {
    ...meetup,
    isSignedIn: isSignedIn(state),
    currentUserId: getCurrentUserId(state),
    autoJoin: isMeetupAwaited(state, id) && isOpen(meetup),
  }
}

const createHandlers = (dispatch: Dispatch, id: Id) => ({
  onPress: () => dispatch(navigate('MeetupEvent', { id })),
  onJoin: (callbacks?: Callbacks) => dispatch({ type: MEETUPEVENTS_JOIN, id, ...callbacks }),
  onLeave: (callbacks?: Callbacks) => dispatch({ type: MEETUPEVENTS_LEAVE, id, ...callbacks }),
  onCalendarSet: (reference?: string | null) =>
    reference && dispatch({ type: MEETUPEVENTS_CALENDAR_SET, id, meta: { reference } }),
  onCalendarRemove: () => dispatch({ type: MEETUPEVENTS_CALENDAR_REMOVE, id }),
  onMeetupInterest: () => dispatch({ type: MEETUPEVENTS_INTEREST, id }),
  onInvite: () => dispatch({ type: MEETUPEVENTS_INVITE, id }),
  onGetTicket: () => dispatch({ type: MEETUPEVENTS_TICKET_GET, id }),
})

function makeMapDispatch() {
  const getHandlers = lruMemoize(createHandlers)
  return (dispatch: Dispatch, { id }: Own) => getHandlers(dispatch, id)
}

/** What a component gets that shows one meetup. */
export type MeetupEventProps = Shown & ReturnType<typeof createHandlers> & { id: Id }

/** For everything that shows the meetup `id`: its fields, and what the user can do with it. */
export const connectMeetupEvent = connect(
  mapState,
  makeMapDispatch,
  (meetup, handlers, own: Own) => ({
    ...meetup,
    ...own,
    ...handlers,
  }),
)
