import { AUTH_OUT, ME_DELETE_REQUEST, SETTINGS_CHANGE } from '../core/actions'
import type { Id } from '../core/api'
import { toLocaleSetting } from '../core/texts/localeSetting'
import type { AppState } from '../state'
import { connect } from '../state/connect'
import { getSetting } from '../state/settings'
import { isSignedIn } from '../state/users/auth'
import { canDeleteAccount, isPhotographer } from '../state/users/me'

const fromState = (state: AppState) => ({
  canDelete: canDeleteAccount(state),
  isPhotographer: isPhotographer(state),
  isSignedIn: isSignedIn(state),
  locale: getSetting(state, 'locale'),
})

const actions = {
  signOut: () => ({ type: AUTH_OUT }) as const,
  deleteAccount: (onReject?: () => void) => ({ type: ME_DELETE_REQUEST, onReject }) as const,
  /** After this choice, a change of the device's language no longer changes that of the app. */
  onLocaleChange: (code: string) => {
    const value = { ...toLocaleSetting(code), manuallySelected: true }
    return { type: SETTINGS_CHANGE, field: 'locale', value } as const
  },
  onCommunityChange: (value: Id) =>
    ({ type: SETTINGS_CHANGE, field: 'myCommunityId', value }) as const,
}

/** The state of the account, and what its owner can do with it. */
export const connectAccount = connect(fromState, actions)
export type Account = ReturnType<typeof fromState> & typeof actions
