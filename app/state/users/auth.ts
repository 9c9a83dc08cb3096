import { AUTH_OK, AUTH_UPDATE, type AuthRecord, REHYDRATE } from '../../core/actions'
import type { AppState } from '..'
import { slice } from '../slice'

/** The session, or null when signed out. */
export type Auth = AuthRecord | null

export const auth = slice<Auth>(null, {
  [AUTH_OK]: (_, { auth }) => auth,
  [AUTH_UPDATE]: (_, { auth }) => auth,
  // An expired session comes back without its fields.
  [REHYDRATE]: (state, { payload: { auth } }) => (auth?.token ? auth : state),
})

export const isSignedIn = (state: AppState) => state.auth !== null
