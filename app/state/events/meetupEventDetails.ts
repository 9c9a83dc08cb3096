import {
  AUTH_OUT,
  MEETUPEVENTS_CALENDAR_REMOVE,
  MEETUPEVENTS_CALENDAR_SET,
  MEETUPEVENTS_INFO_LOAD,
  MEETUPEVENTS_JOIN,
  MEETUPEVENTS_LEAVE,
  MEETUPEVENTS_LOAD,
  MEETUPEVENTS_TICKET_FAIL,
  MEETUPEVENTS_TICKET_LOAD,
  REHYDRATE,
} from '../../core/actions'
import type { Id, MeetupEvent, Ref } from '../../core/api'
import type { AppState } from '..'
import {
  change,
  changeAll,
  type Entities,
  expireIn,
  find,
  noEntities,
  restore,
  store,
} from '../entities'
import { getExpireKey } from '../expiry'
import { lists } from '../lists/lists'
import { choose } from '../newerChoices'
import { slice } from '../slice'

export type MeetupEventRecord = Readonly<MeetupEvent['attributes']> & {
  readonly organizers: readonly Ref[] | null
  /** The signed-in user may scan tickets. */
  readonly isHost: boolean
  /** The entry in the device's calendar. */
  readonly calendarRef?: string | null
  /** The user's ticket, as a data URL. */
  readonly ticketImage?: string | null
  /** Counted by `choose`. */
  readonly choices?: number
}
export type MeetupEventDetails = Entities<MeetupEventRecord>

/** Not every answer tells whether the user has joined, and none has the ticket or the entry in the calendar. */
const toRecord = (
  { attributes, relationships, meta }: MeetupEvent,
  held?: MeetupEventRecord,
): MeetupEventRecord => ({
  ...attributes,
  joined: attributes.joined ?? held?.joined,
  calendarRef: held?.calendarRef,
  ticketImage: attributes.joined === false ? null : held?.ticketImage,
  choices: held?.choices,
  organizers: relationships?.organizers?.data ?? null,
  isHost: meta?.policy?.check_in_user === true,
})

const lay = (meetups: MeetupEventDetails, id: Id, fields: Partial<MeetupEventRecord>) =>
  change(meetups, id, (meetup) => ({ ...meetup, ...fields }))

export const meetupEventDetails = slice<MeetupEventDetails>(noEntities, {
  [MEETUPEVENTS_LOAD]: (state, { payload }) =>
    expireIn(store(state, payload.data, toRecord), lists.meetupEvents.expire),
  [MEETUPEVENTS_INFO_LOAD]: (state, { payload }) =>
    store(state, [payload.data], (meetup, held) => ({ ...held, ...toRecord(meetup, held) })),
  [MEETUPEVENTS_JOIN]: (state, { id }) =>
    choose(state, id, (meetup) => ({ ...meetup, joined: true })),
  [MEETUPEVENTS_LEAVE]: (state, { id }) =>
    choose(state, id, (meetup) => ({ ...meetup, joined: false, ticketImage: null })),
  // A ticket lasts as long as a list that was loaded with it, however old the other records are.
  [MEETUPEVENTS_TICKET_LOAD]: (state, { id, payload }) => ({
    ...lay(state, id, { ticketImage: payload }),
    expires: getExpireKey(lists.meetupEvents.expire),
  }),
  [MEETUPEVENTS_TICKET_FAIL]: (state, { id }) => lay(state, id, { ticketImage: null }),
  [MEETUPEVENTS_CALENDAR_SET]: (state, { id, meta }) =>
    lay(state, id, { calendarRef: meta.reference }),
  [MEETUPEVENTS_CALENDAR_REMOVE]: (state, { id }) => lay(state, id, { calendarRef: null }),
  [AUTH_OUT]: (state) =>
    changeAll(state, (meetup) => ({
      ...meetup,
      joined: false,
      status: null,
      isHost: false,
      ticketImage: null,
    })),
  [REHYDRATE]: (state, { payload }) => restore(state, payload.meetupEventDetails),
})

export const getMeetupEventById = (state: AppState, id: Id) => find(state.meetupEventDetails, id)
