import { AUTH_OUT, REHYDRATE, USER_BLOCK, USER_UNBLOCK } from '../../core/actions'
import type { Id } from '../../core/api'
import type { AppState } from '..'
import { type ByKey, get, set } from '../records'
import { slice, stay } from '../slice'
import { isMe } from './me'

/** The people whose media and posts the user chose to hide on this device. Their comments stay. */
export type BlockedUsers = ByKey<boolean>

export const blockedUsers = slice<BlockedUsers>(
  {},
  {
    [USER_BLOCK]: (state, { id }) => set(state, id, true),
    [USER_UNBLOCK]: (state, { id }) => set(state, id, false),
    [REHYDRATE]: (state, { payload }) => payload.blockedUsers ?? state,
    [AUTH_OUT]: stay,
  },
)

/** The choices outlive a session: whoever signs in next may be one of the blocked, and still sees their own work. */
export const isUserBlocked = (state: AppState, id: Id) =>
  (get(state.blockedUsers, id) ?? false) && !isMe(state, id)
