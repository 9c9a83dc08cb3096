import { REHYDRATE, USER_REPORT_DONE } from '../../core/actions'
import type { Id } from '../../core/api'
import type { AppState } from '..'
import { type ByKey, get, set } from '../records'
import { slice } from '../slice'

/** The people that the service was told about, so that nobody is reported twice. */
export type ReportedUsers = ByKey<boolean>

export const reportedUsers = slice<ReportedUsers>(
  {},
  {
    [USER_REPORT_DONE]: (state, { id }) => set(state, id, true),
    [REHYDRATE]: (state, { payload }) => payload.reportedUsers ?? state,
  },
)

export const isUserReported = (state: AppState, id: Id) => get(state.reportedUsers, id) ?? false
