import { Platform } from 'react-native'
import type { Action, AUTH_TOKEN } from '../../core/actions'
import { EXPERIMENTAL, getGoogleIOSClientId, getGoogleWebClientId } from '../../core/config'
import { askApple, askFacebook, askGoogle, askOneTap } from '../../platform/providers'

type Login = Pick<Action<typeof AUTH_TOKEN>, 'body' | 'provider'>
type Provider = Login['provider']

/** The endpoint that takes each provider's token. The session stores the `id`, and analytics use the `name`. */
export const AuthProviders = {
  facebook: { id: 0, name: 'FACEBOOK', apiEndpoint: '/facebook_sign_in' },
  apple: { id: 1, name: 'APPLE', apiEndpoint: '/apple_sign_in' },
  google: { id: 2, name: 'GOOGLE', apiEndpoint: '/google_sign_in' },
  google_one_tap: { id: 3, name: 'GOOGLE_ONE_TAP', apiEndpoint: '/google_sign_in' },
  facebook_limited_sign_in: {
    id: 4,
    name: 'FACEBOOK_LIMITED',
    apiEndpoint: '/facebook_limited_sign_in',
  },
} satisfies Record<string, Provider>

/** Opens a provider's sign-in. Resolves to `undefined` if the user has cancelled it, or no token came of it. */
export type Ask = () => Promise<Login | undefined>

export const loginByFacebook: Ask = async () => {
  const proof = await askFacebook()
  if (!proof) return
  const { facebook, facebook_limited_sign_in } = AuthProviders
  const provider = proof.isLimited ? facebook_limited_sign_in : facebook
  return { provider, body: { oauth_token: proof.token } }
}

export const loginByApple: Ask = async () => {
  const body = await askApple()
  return body && { provider: AuthProviders.apple, body }
}

/** `undefined` if the build has no client ids. */
export function getGoogleIds() {
  const [web, ios] = [getGoogleWebClientId(), getGoogleIOSClientId()]
  return web && (ios || Platform.OS !== 'ios') ? { web, ios } : undefined
}

const getClient = () => {
  if (Platform.OS !== 'android') return 'ios'
  return EXPERIMENTAL ? 'android_test' : 'android'
}

const byGoogle =
  (ask: typeof askGoogle, provider: Provider): Ask =>
  async () => {
    const ids = getGoogleIds()
    const token = ids && (await ask(ids))
    return token ? { provider, body: { token, client: getClient() } } : undefined
  }

export const loginByGoogle = byGoogle(askGoogle, AuthProviders.google)
export const loginByOneTap = byGoogle(askOneTap, AuthProviders.google_one_tap)
