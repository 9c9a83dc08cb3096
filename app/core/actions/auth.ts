import type { CurrentUser, Id } from '../api'
import type { RouteName } from '../navigation/routes'
import type { Callbacks, Redirect } from './shapes'

export const AUTH_IN = '@@auth/signIn'
export const AUTH_OK = '@@auth/ok'
export const AUTH_OUT = '@@auth/signOut'
export const AUTH_NEW = '@@auth/signUp'
export const AUTH_TOKEN = '@@auth/token'
export const AUTH_FAIL = '@@auth/fail'
export const AUTH_UPDATE = '@@auth/update'
export const AUTH_CONFIRM = '@@auth/confirm'
export const AUTH_PASS_RESET = '@@auth/pass/reset'
export const AUTH_PASS_CHANGE = '@@auth/pass/change'

/** The session. */
export type AuthRecord = {
  token: string
  /** Missing after a sign-in with a provider. */
  email?: string
  /** The user's id. */
  id: Id
  /** -1 for e-mail, else the place in the list of providers. */
  providerId: number
  expires: string
}

/** Why the service refused a form: whole sentences, and the same by field. */
export type FormError = {
  error_messages: readonly string[]
  errors?: Readonly<Record<string, readonly string[]>>
}

export type SignUpForm = {
  first_name: string
  last_name: string
  email: string
  password: string
  agreed_to_terms: boolean
  /** Asks to become a contributor. */
  photographer?: boolean
}

export interface AuthActions {
  [AUTH_IN]: Callbacks & { email: string; password: string }
  [AUTH_OK]: { auth: AuthRecord; payload: CurrentUser; redirect?: RouteName | null }
  /** `noReq`: signs out on this device only, without telling the service. */
  [AUTH_OUT]: { noReq?: true }
  [AUTH_NEW]: Callbacks & SignUpForm
  [AUTH_TOKEN]: Callbacks & {
    /** What the provider gave, under the names that the service reads. */
    body: Readonly<Record<string, string | null>>
    provider: { apiEndpoint: string; name: string; id: number }
  }
  [AUTH_FAIL]: Partial<Redirect> & { payload: FormError }
  /** No screen sends it yet. */
  [AUTH_UPDATE]: { auth: AuthRecord }
  /** No screen sends it yet. */
  [AUTH_CONFIRM]: Callbacks & { email?: string }
  /** No screen sends it yet. */
  [AUTH_PASS_RESET]: Callbacks & { email: string }
  /** No screen sends it yet. */
  [AUTH_PASS_CHANGE]: Callbacks & {
    token: string
    password: string
    password_confirmation: string
  }
}

/** Signs in with the credentials that a provider gave. */
export const loginWithToken = (
  body: AuthActions[typeof AUTH_TOKEN]['body'],
  provider: AuthActions[typeof AUTH_TOKEN]['provider'],
  callbacks?: Callbacks,
) => ({ ...callbacks, type: AUTH_TOKEN, body, provider }) as const
