import {
  type CheckIn,
  MEETUPEVENTS_CHECKIN_FAIL,
  MEETUPEVENTS_CHECKIN_LOAD,
  MEETUPEVENTS_CHECKIN_SEEN,
  REHYDRATE,
} from '../../core/actions'
import type { Id } from '../../core/api'
import type { AppState } from '..'
import { type ByKey, get, set } from '../records'
import { slice } from '../slice'

/** `seen`: the host has looked at the result. */
export type CheckInRecord = Readonly<CheckIn> & { readonly seen: boolean }

/** What came of scanning tickets, by meetup and ticket. A ticket is whatever the camera has read. */
export type MeetupEventCheckIn = ByKey<ByKey<CheckInRecord>>

const put = (checkIns: MeetupEventCheckIn, id: Id, checkIn: CheckInRecord) =>
  set(checkIns, id, set(get(checkIns, id) ?? {}, checkIn.ticket, checkIn))

const add = (checkIns: MeetupEventCheckIn, { id, payload }: { id: Id; payload: CheckIn }) =>
  id && payload.ticket ? put(checkIns, id, { ...payload, seen: false }) : checkIns

export const meetupEventCheckIn = slice<MeetupEventCheckIn>(
  {},
  {
    [MEETUPEVENTS_CHECKIN_LOAD]: add,
    [MEETUPEVENTS_CHECKIN_FAIL]: add,
    [MEETUPEVENTS_CHECKIN_SEEN]: (state, { id, payload }) => {
      const held = get(get(state, id) ?? {}, payload.ticket)
      return held ? put(state, id, { ...held, seen: true }) : state
    },
    [REHYDRATE]: (state, { payload }) => payload.meetupEventCheckIn ?? state,
  },
)

export const getCheckIns = (state: AppState, id: Id) => get(state.meetupEventCheckIn, id)
