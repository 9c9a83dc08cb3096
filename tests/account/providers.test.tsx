import { createHash } from 'node:crypto'
import { fireEvent, render, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { Platform } from 'react-native'
import { Provider } from 'react-redux'
import AppleButton from '../../app/account/providers/AppleButton'
import FacebookButton from '../../app/account/providers/FacebookButton'
import GoogleButton from '../../app/account/providers/GoogleButton'
import { AUTH_OUT, AUTH_UPDATE } from '../../app/core/actions'
import { startApp } from '../app'

// The SDKs of the providers. Each row of the tests stages their answers.
const mockKit = {
  facebook: jest.fn(),
  leaveFacebook: jest.fn(),
  accessToken: jest.fn(),
  authenticationToken: jest.fn(),
  google: jest.fn(),
  oneTap: jest.fn(),
  apple: jest.fn(),
}
jest.mock('react-native-fbsdk-next', () => ({
  LoginManager: {
    logInWithPermissions: (...call: unknown[]) => mockKit.facebook(...call),
    logOut: () => mockKit.leaveFacebook(),
  },
  AccessToken: { getCurrentAccessToken: () => mockKit.accessToken() },
  AuthenticationToken: { getAuthenticationTokenIOS: () => mockKit.authenticationToken() },
}))
jest.mock('@react-native-google-signin/google-signin', () => ({
  GoogleSignin: {
    configure() {},
    hasPlayServices: async () => true,
    signIn: () => mockKit.google(),
  },
}))
jest.mock('react-native-credentials-manager', () => ({ signIn: () => mockKit.oneTap() }))
jest.mock('expo-apple-authentication', () => ({
  AppleAuthenticationScope: { FULL_NAME: 0, EMAIL: 1 },
  signInAsync: (options: unknown) => mockKit.apple(options),
}))
jest.mock('expo-crypto', () => ({
  CryptoDigestAlgorithm: { SHA256: 'SHA-256' },
  getRandomBytes: (count: number) => new Uint8Array(count).fill(7),
  digestStringAsync: async (_: string, text: string) => mockDigest(text),
}))
const mockDigest = (text: string) => createHash('sha256').update(text).digest('hex')

const nonce = Buffer.alloc(12, 7).toString('base64')
const digest = mockDigest(nonce)
const tokenWith = (payload: object) =>
  `e30.${Buffer.from(JSON.stringify(payload)).toString('base64url')}.signature`

beforeEach(() => {
  process.env['EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID'] = 'web'
  process.env['EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID'] = 'phone'
  for (const answer of Object.values(mockKit)) answer.mockReset()
})

type Os = typeof Platform.OS

/** The service refuses everyone, so that the same button can be pressed again. */
function show(button: ReactElement, os: Os) {
  jest.replaceProperty(Platform, 'OS', os)
  const app = startApp({ answer: 422 })
  render(<Provider store={app}>{button}</Provider>)
  const press = async () => {
    fireEvent.press(screen.getByRole('button'))
    await app.settle()
  }
  const getSent = () =>
    app.requests.map((request, index) => [request, JSON.parse(String(app.sent[index]?.body))])
  return { settle: app.settle, press, getSent }
}

const facebook = { isCancelled: false }
const limited = (payload: object) => ({ authenticationToken: tokenWith(payload) })
const apple = (payload: object) => ({ identityToken: tokenWith(payload), fullName: null })
const cancelled = Object.assign(new Error('The user canceled'), { code: 'ERR_REQUEST_CANCELED' })

type Row = {
  name: string
  button: ReactElement
  os?: Os
  answers: { readonly [Name in keyof typeof mockKit]?: unknown }
  sent?: [path: string, body: object]
}

test.each<Row>([
  {
    name: 'Facebook on an iPhone',
    button: <FacebookButton />,
    answers: { facebook, authenticationToken: limited({ nonce }) },
    sent: ['facebook_limited_sign_in', { oauth_token: tokenWith({ nonce }) }],
  },
  {
    name: 'Facebook with the token of another attempt',
    button: <FacebookButton />,
    answers: { facebook, authenticationToken: limited({ nonce: 'other' }) },
  },
  {
    name: 'Facebook with something that is no token',
    button: <FacebookButton />,
    answers: { facebook, authenticationToken: { authenticationToken: 'x' } },
  },
  {
    name: 'Facebook, cancelled while an old token is there',
    button: <FacebookButton />,
    answers: { facebook: { isCancelled: true }, authenticationToken: limited({ nonce }) },
  },
  {
    name: 'Facebook on Android',
    button: <FacebookButton />,
    os: 'android',
    answers: { facebook, accessToken: { accessToken: 'access' } },
    sent: ['facebook_sign_in', { oauth_token: 'access' }],
  },
  {
    name: 'Facebook on Android without a token',
    button: <FacebookButton />,
    os: 'android',
    answers: { facebook, accessToken: null },
  },
  {
    name: 'Google',
    button: <GoogleButton />,
    answers: { google: { data: { idToken: 'id' } } },
    sent: ['google_sign_in', { token: 'id', client: 'ios' }],
  },
  {
    name: 'Google, cancelled',
    button: <GoogleButton />,
    answers: { google: { type: 'cancelled', data: null } },
  },
  {
    name: 'Google without a token',
    button: <GoogleButton />,
    answers: { google: { data: { idToken: null } } },
  },
  {
    name: 'Apple',
    button: <AppleButton />,
    answers: {
      apple: { ...apple({ nonce: digest }), fullName: { givenName: 'Ada', familyName: null } },
    },
    sent: [
      'apple_sign_in',
      { token: tokenWith({ nonce: digest }), nonce: digest, firstName: 'Ada', lastName: null },
    ],
  },
  {
    name: 'Apple without a name',
    button: <AppleButton />,
    answers: { apple: apple({ nonce: digest }) },
    sent: [
      'apple_sign_in',
      { token: tokenWith({ nonce: digest }), nonce: digest, firstName: null, lastName: null },
    ],
  },
  {
    name: 'Apple with the nonce itself in place of its digest',
    button: <AppleButton />,
    answers: { apple: apple({ nonce }) },
  },
  { name: 'Apple, cancelled', button: <AppleButton />, answers: { apple: cancelled } },
  {
    name: 'Apple without a token',
    button: <AppleButton />,
    answers: { apple: { identityToken: null, fullName: null } },
  },
])('$name', async ({ button, os = 'ios', answers, sent }) => {
  for (const [name, answer] of Object.entries(answers)) {
    const kit = mockKit[name as keyof typeof mockKit]
    if (answer instanceof Error) kit.mockRejectedValue(answer)
    else kit.mockResolvedValue(answer)
  }
  const { press, getSent } = show(button, os)
  const expected = sent ? [[`POST /api/v2/auth/${sent[0]}`, sent[1]]] : []
  await press()
  expect(getSent()).toEqual(expected)
  // Whatever came of it, the button can be pressed again.
  await press()
  expect(getSent()).toEqual([...expected, ...expected])
})

test('Android offers its accounts at once, and Google asks only when that has failed', async () => {
  const ask = jest.fn()
  mockKit.oneTap.mockRejectedValueOnce(new Error('activity is cancelled by the user.'))
  const { settle, press, getSent } = show(<GoogleButton preflight={ask} />, 'android')
  await settle()
  expect(mockKit.oneTap).toHaveBeenCalledTimes(1)

  mockKit.oneTap.mockResolvedValueOnce({ idToken: 'id' })
  await press()
  const sent = [['POST /api/v2/auth/google_sign_in', { token: 'id', client: 'android' }]]
  expect(getSent()).toEqual(sent)

  mockKit.oneTap.mockRejectedValueOnce(new Error('No credentials available'))
  await press()
  expect(ask).not.toHaveBeenCalled()
  await press()
  expect(ask).toHaveBeenCalledTimes(1)
  expect(mockKit.oneTap).toHaveBeenCalledTimes(3)
  expect(getSent()).toEqual(sent)
})

test('a disabled button lets Android offer nothing', async () => {
  const { settle } = show(<GoogleButton disabled />, 'android')
  await settle()
  expect(mockKit.oneTap).not.toHaveBeenCalled()
})

test.each([
  { email: undefined, id: '123', left: 1 },
  { email: undefined, id: '', left: 0 },
  { email: 'ada@service.test', id: '123', left: 0 },
])('who leaves as $email leaves Facebook too, where it has the id "$id": $left', async (row) => {
  process.env['EXPO_PUBLIC_FACEBOOK_APP_ID'] = row.id
  const app = startApp({ answer: 204 })
  const expires = '2100-01-01T00:00:00.000Z'
  const auth = { token: 'a', id: '1', email: row.email, providerId: 0, expires }
  app.dispatch({ type: AUTH_UPDATE, auth })
  app.dispatch({ type: AUTH_OUT })
  await app.settle()
  expect(mockKit.leaveFacebook).toHaveBeenCalledTimes(row.left)
})
