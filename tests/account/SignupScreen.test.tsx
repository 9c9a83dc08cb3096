import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import type { ReactTestInstance } from 'react-test-renderer'
import SignupEmailScreen from '../../app/account/SignupEmailScreen'
import SignupScreen from '../../app/account/SignupScreen'
import { AUTH_FAIL, closeToggle, openToggle } from '../../app/core/actions'
import { startApp } from '../app'

jest.mock('react-native-fbsdk-next', () => ({
  LoginManager: { logInWithPermissions: async () => ({ isCancelled: false }) },
  AuthenticationToken: {
    getAuthenticationTokenIOS: async () => ({
      authenticationToken: `e30.${btoa(JSON.stringify({ nonce: 'AAAA' }))}.x`,
    }),
  },
}))
jest.mock('expo-apple-authentication', () => ({ isAvailableAsync: async () => true }))
jest.mock('expo-crypto', () => ({ getRandomBytes: () => new Uint8Array(3) }))

/** For queries of buttons that a modal sheet covers. */
const covered = { includeHiddenElements: true }
const route = { key: 'Signup', routeName: 'Signup' } as const

test('a provider signs in after the terms, which are ticked once, and a refusal shows', async () => {
  process.env['EXPO_PUBLIC_FACEBOOK_APP_ID'] = '123'
  const app = startApp({
    answer: Response.json({ errors: { base: ['This account was closed.'] } }, { status: 422 }),
  })
  // A refusal that came on another screen must not show here.
  app.dispatch({ type: AUTH_FAIL, payload: { error_messages: ['Wrong password.'] } })
  render(
    <Provider store={app}>
      <SignupScreen route={route} />
    </Provider>,
  )
  const settle = () => app.settle(3000)
  const press = async (role: 'button' | 'checkbox', name: string | RegExp) => {
    fireEvent.press(screen.getByRole(role, { name }))
    await settle()
  }
  await settle()
  expect(screen.queryByText('Wrong password.')).toBeNull()
  expect(screen.queryByText('Continue with Google')).toBeNull()

  await press('button', 'Continue with Facebook')
  await press('button', 'Sign up with Facebook')
  expect(app.requests).toEqual([])
  await press('checkbox', /I agree/)
  fireEvent.press(screen.getByRole('button', { name: 'Sign up with Facebook' }))
  await app.settle()
  expect(app.requests).toEqual(['POST /api/v2/auth/facebook_limited_sign_in'])
  screen.getByText('This account was closed.', covered)

  // The previous sheet calls `onClose` only now.
  fireEvent.press(screen.getByText('Continue with Apple', covered))
  await settle()
  expect(screen.getByRole('button', { name: 'Sign up with Apple' })).toBeEnabled()
})

test('the double tap that closes the prompt to join doesn’t open the sign-in beneath it', async () => {
  const app = startApp()
  app.dispatch(openToggle('likeCTA'))
  render(
    <Provider store={app}>
      <SignupScreen route={route} />
    </Provider>,
  )
  const getsTouches = () => {
    let view: ReactTestInstance | null = screen.getByText(/Already have an account/)
    while (view && !view.props['onStartShouldSetResponderCapture']?.()) view = view.parent
    return view === null
  }
  await app.settle(3000)
  act(() => void app.dispatch(closeToggle('likeCTA')))
  expect(getsTouches()).toBe(false)
  await app.settle(1000)
  expect(getsTouches()).toBe(true)
})

test('who joins is told what makes a password, and needs a name that can be read', () => {
  const app = startApp()
  render(
    <Provider store={app}>
      <SignupEmailScreen />
    </Provider>,
  )
  const write = (label: string, text: string) =>
    fireEvent.changeText(screen.getByLabelText(label), text)
  const submit = () => screen.getByRole('button', { name: 'Create account' })
  write('First name', '  ')
  write('Email', 'ada@service.test')
  write('Password', 'short')
  expect(submit()).toBeDisabled()

  write('First name', 'Ada')
  fireEvent.press(submit())
  for (const text of ['Please check your password', 'At least 6 characters'])
    expect(screen.getByText(text)).toBeTruthy()
})
