import type { Id, MeetupEvent, User } from '../api'
import { keyedListGetter, listGetter, recordGetter } from './requests'
import type {
  Callbacks,
  DetailResult,
  Keyed,
  KeyedListFailure,
  KeyedListRequest,
  KeyedListResult,
  ListFailure,
  ListRequest,
  ListResult,
  Optimistic,
  RecordFailure,
  RecordRequest,
  Redirect,
} from './shapes'

export const MEETUPEVENTS_GET = '@@meetupevents/get'
export const MEETUPEVENTS_FAIL = '@@meetupevents/fail'
export const MEETUPEVENTS_LOAD = '@@meetupevents/load'
export const MEETUPEVENTS_INFO_GET = '@@meetupevents/info/get'
export const MEETUPEVENTS_INFO_FAIL = '@@meetupevents/info/fail'
export const MEETUPEVENTS_INFO_LOAD = '@@meetupevents/info/load'
export const MEETUPEVENTS_PAGE_GET = '@@meetupevents/page/get'
export const MEETUPEVENTS_PAGE_FAIL = '@@meetupevents/page/fail'
export const MEETUPEVENTS_PAGE_LOAD = '@@meetupevents/page/load'
export const MEETUPEVENTS_USERS_GET = '@@meetupevents/users/get'
export const MEETUPEVENTS_USERS_FAIL = '@@meetupevents/users/fail'
export const MEETUPEVENTS_USERS_LOAD = '@@meetupevents/users/load'
export const MEETUPEVENTS_JOIN = '@@meetupevents/join'
export const MEETUPEVENTS_LEAVE = '@@meetupevents/leave'
export const MEETUPEVENTS_CALENDAR_SET = '@@meetupevents/calendar/set'
export const MEETUPEVENTS_CALENDAR_REMOVE = '@@meetupevents/calendar/remove'
export const MEETUPEVENTS_INTEREST = '@@meetupevents/interested'
export const MEETUPEVENTS_INVITE = '@@meetupevents/invited'
export const MEETUPEVENTS_TICKET_GET = '@@meetupevents/ticket/get'
export const MEETUPEVENTS_TICKET_FAIL = '@@meetupevents/ticket/fail'
export const MEETUPEVENTS_TICKET_LOAD = '@@meetupevents/ticket/load'
export const MEETUPEVENTS_CHECKIN_SUBMIT = '@@meetupevents/checkin/submit'
export const MEETUPEVENTS_CHECKIN_LOAD = '@@meetupevents/checkin/load'
export const MEETUPEVENTS_CHECKIN_FAIL = '@@meetupevents/checkin/fail'
export const MEETUPEVENTS_CHECKIN_SEEN = '@@meetupevents/checkin/seen'

/** What came of scanning a ticket. `checked_on` counts milliseconds since 1970. */
export type CheckIn = { id: Id; ticket: string; checked_on: number } & (
  | { status: 'checked_in'; user_id: Id }
  | { status: 'error'; error: string }
)

export interface MeetupActions {
  [MEETUPEVENTS_GET]: ListRequest
  [MEETUPEVENTS_FAIL]: ListFailure
  [MEETUPEVENTS_LOAD]: ListResult<MeetupEvent>
  [MEETUPEVENTS_INFO_GET]: Keyed
  [MEETUPEVENTS_INFO_FAIL]: RecordFailure
  [MEETUPEVENTS_INFO_LOAD]: DetailResult<MeetupEvent>
  /** The meetup and who attends. */
  [MEETUPEVENTS_PAGE_GET]: RecordRequest
  [MEETUPEVENTS_PAGE_FAIL]: Keyed & Redirect
  [MEETUPEVENTS_PAGE_LOAD]: Keyed
  [MEETUPEVENTS_USERS_GET]: KeyedListRequest
  [MEETUPEVENTS_USERS_FAIL]: KeyedListFailure
  [MEETUPEVENTS_USERS_LOAD]: KeyedListResult<User>
  /** Each action undoes the other when `undo` is true. The callbacks tell whether the service agreed. */
  [MEETUPEVENTS_JOIN]: Keyed & Optimistic & Callbacks
  [MEETUPEVENTS_LEAVE]: Keyed & Optimistic & Callbacks
  /** The meetup stands in the device's calendar under `reference`. */
  [MEETUPEVENTS_CALENDAR_SET]: Keyed & { meta: { reference: string } }
  [MEETUPEVENTS_CALENDAR_REMOVE]: Keyed
  /** A visitor wants to join: remembered until after the sign-in. */
  [MEETUPEVENTS_INTEREST]: Keyed
  /** After the sign-in, the member has been asked to join. Forgets their interest, so that they are asked only once. */
  [MEETUPEVENTS_INVITE]: Keyed
  [MEETUPEVENTS_TICKET_GET]: Keyed
  [MEETUPEVENTS_TICKET_FAIL]: Keyed
  /** The picture of the ticket, as a data URL. */
  [MEETUPEVENTS_TICKET_LOAD]: Keyed & { payload: string }
  [MEETUPEVENTS_CHECKIN_SUBMIT]: Keyed & { body: { ticket_token: string } }
  [MEETUPEVENTS_CHECKIN_LOAD]: Keyed & { payload: CheckIn }
  [MEETUPEVENTS_CHECKIN_FAIL]: Keyed & { payload: CheckIn }
  [MEETUPEVENTS_CHECKIN_SEEN]: Keyed & { payload: { ticket: string } }
}

export const getMeetups = listGetter(MEETUPEVENTS_GET)
export const getMeetupPage = recordGetter(MEETUPEVENTS_PAGE_GET)
export const getMeetupUsers = keyedListGetter(MEETUPEVENTS_USERS_GET)
