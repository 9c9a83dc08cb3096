import { lruMemoize } from 'reselect'
import {
  MEETUPEVENTS_CALENDAR_REMOVE,
  MEETUPEVENTS_CALENDAR_SET,
  MEETUPEVENTS_INTEREST,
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
import { getCurrentUserId, getMeetupInterest, getMeetupTicket } from '../users/me'
import { getMeetupEventById, type MeetupEventRecord } from './meetupEventDetails'

type Own = { id?: Id }

type Shown = Partial<MeetupEventRecord> & {
  /** Nobody has said which meetup is meant. */
  empty?: true
  isSignedIn: boolean
  currentUserId: Id | null
  /** A visitor wanted to join it, and hasn't since. */
  autoJoin: boolean
  ticketImage?: string | null
}

function mapState(state: AppState, { id }: Own): Shown {
  const user = { isSignedIn: isSignedIn(state), currentUserId: getCurrentUserId(state) }
  if (!id) return { ...user, empty: true, joined: false, autoJoin: false }
  const meetup = getMeetupEventById(state, id)
  return {
    ...meetup,
    ...user,
    autoJoin: getMeetupInterest(state) === id && !meetup?.joined,
    ticketImage: getMeetupTicket(state, id),
  }
}

function makeMapDispatch() {
  const getHandlers = lruMemoize((dispatch: Dispatch, id: Id = '') => ({
    onPress: () => dispatch(navigate('MeetupEvent', { id })),
    onJoin: () => dispatch({ type: MEETUPEVENTS_JOIN, id }),
    onLeave: () => dispatch({ type: MEETUPEVENTS_LEAVE, id }),
    onCalendarSet: (reference?: string | null) =>
      reference && dispatch({ type: MEETUPEVENTS_CALENDAR_SET, id, meta: { reference } }),
    onCalendarRemove: () => dispatch({ type: MEETUPEVENTS_CALENDAR_REMOVE, id }),
    onMeetupInterest: () => dispatch({ type: MEETUPEVENTS_INTEREST, id }),
    onGetTicket: () => dispatch({ type: MEETUPEVENTS_TICKET_GET, id }),
  }))
  return (dispatch: Dispatch, { id }: Own) => getHandlers(dispatch, id)
}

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
