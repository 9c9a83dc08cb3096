import { jwtDecode } from 'jwt-decode'
import { Platform } from 'react-native'

/**
 * The sign-in SDKs of Facebook, Google and Apple. Each function returns a token that proves to the service who the user
 * is; nothing if they cancel, or if the token belongs to another attempt. It rejects when the SDK fails.
 */

export type FacebookProof = {
  token: string
  /** Facebook's Limited Login on iPhones: the token is only good for the sign-in, and not for tracking. */
  isLimited: boolean
}
export type AppleProof = {
  token: string
  /** Ties the token to this attempt. */
  nonce: string
  firstName: string | null
  lastName: string | null
}
/** Google's client ids of the service and of the iPhone's app. */
export type GoogleIds = { web: string; ios?: string }

export const hasProviders = (): boolean => true
export const hasOneTap = (): boolean => Platform.OS === 'android'
export const hasApple = async (): Promise<boolean> =>
  Platform.OS === 'ios' && (await import('expo-apple-authentication')).isAvailableAsync()

export async function askFacebook(): Promise<FacebookProof | undefined> {
  const nonce = await createNonce()
  const { AccessToken, AuthenticationToken, LoginManager } = await import('react-native-fbsdk-next')
  const permissions = ['public_profile', 'email']
  const { isCancelled } = await LoginManager.logInWithPermissions(permissions, 'limited', nonce)
  if (isCancelled) return
  if (Platform.OS === 'android') {
    const access = await AccessToken.getCurrentAccessToken()
    return access ? { token: access.accessToken, isLimited: false } : undefined
  }
  const token = (await AuthenticationToken.getAuthenticationTokenIOS())?.authenticationToken
  return token && carries(token, nonce) ? { token, isLimited: true } : undefined
}

/** The SDK remembers who signed in with it, and would sign the next person in as them. */
export async function leaveFacebook(): Promise<void> {
  const { LoginManager } = await import('react-native-fbsdk-next')
  LoginManager.logOut()
}

export async function askGoogle({ web, ios }: GoogleIds): Promise<string | undefined> {
  const { GoogleSignin } = await import('@react-native-google-signin/google-signin')
  GoogleSignin.configure({
    webClientId: web,
    iosClientId: ios,
    offlineAccess: false,
    forceCodeForRefreshToken: true,
    profileImageSize: 250,
  })
  await GoogleSignin.hasPlayServices()
  const { data } = await GoogleSignin.signIn()
  return data?.idToken ?? undefined
}

/** Android offers the accounts that have signed in to the app before. Rejects when there are none. */
export async function askOneTap({ web }: GoogleIds): Promise<string | undefined> {
  const { GoogleSignin } = await import('@react-native-google-signin/google-signin')
  // This runs before any press, so it must not show a dialog that asks to update an old device.
  await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: false })
  const { signIn } = await import('react-native-credentials-manager')
  // Automatic selection would at once sign in somebody who has just signed out.
  const googleSignIn = { serverClientId: web, autoSelectEnabled: false }
  const account = await signIn(['google-signin'], { googleSignIn }).catch((error: Error) => {
    // The package has one error code for everything, so only the message tells that the user has cancelled.
    if (/cancel/i.test(error.message)) return undefined
    throw error
  })
  return account?.idToken
}

export async function askApple(): Promise<AppleProof | undefined> {
  const { AppleAuthenticationScope, signInAsync } = await import('expo-apple-authentication')
  const { CryptoDigestAlgorithm, digestStringAsync } = await import('expo-crypto')
  // Apple copies this value into the token as it is, and the service expects the digest there.
  const nonce = await digestStringAsync(CryptoDigestAlgorithm.SHA256, await createNonce())
  const { EMAIL, FULL_NAME } = AppleAuthenticationScope
  const answer = await signInAsync({ nonce, requestedScopes: [EMAIL, FULL_NAME] }).catch(
    (error: Error & { code?: string }) => {
      if (error.code === 'ERR_REQUEST_CANCELED') return undefined
      throw error
    },
  )
  const token = answer?.identityToken
  if (!token || !carries(token, nonce)) return
  const { givenName = null, familyName = null } = answer.fullName ?? {}
  return { token, nonce, firstName: givenName, lastName: familyName }
}

/** Only used once, so that nobody can sign in with a token from somewhere else. */
async function createNonce() {
  const { getRandomBytes } = await import('expo-crypto')
  return btoa(String.fromCharCode(...getRandomBytes(12)))
}

/** Whether a token was made for this attempt. The service checks who has signed it. */
const carries = (token: string, nonce: string) =>
  jwtDecode<{ nonce?: unknown }>(token).nonce === nonce
