import { pick } from 'es-toolkit'
import {
  type Action,
  ALERT_SUCCESS,
  AUTH_CONFIRM,
  AUTH_FAIL,
  AUTH_IN,
  AUTH_NEW,
  AUTH_OK,
  AUTH_OUT,
  AUTH_PASS_CHANGE,
  AUTH_PASS_RESET,
  AUTH_TOKEN,
  type AuthRecord,
  type Callbacks,
  comeBack,
  getNotifications,
  homeFilterChange,
  myCommunities,
  navigate,
  openToggle,
  SETTINGS_CHANGE,
  type SignUpForm,
} from '../../core/actions'
import { setSnowplowUserId, trackEvent } from '../../core/analytics/track'
import type { Id, SignIn } from '../../core/api'
import { getFacebookAppId } from '../../core/config'
import { resetKeychainValue, setKeychainValue } from '../../core/keychain'
import { getActiveRoute } from '../../core/navigation/state'
import { accepted, one } from '../../core/requests/bodies'
import { Failure } from '../../core/requests/failure'
import type { ReadOptions } from '../../core/requests/request'
import { series } from '../../core/requests/series'
import { ofType, type Stream } from '../../core/stream'
import { t } from '../../core/texts/translation'
import { clearCookies } from '../../platform/cookies'
import { leaveFacebook } from '../../platform/providers'
import { getExpireKey } from '../../state/expiry'
import { isUploading } from '../../state/uploads/uploads'
import { getSeen } from '../refetches'

export const API = '/api/v2/auth'

/** How long a sign-in lasts, used or not. */
const AUTH_EXPIRES = 89
/** For sign-ins without a provider. */
const EMAIL = -1

/** A form may hand over more than that. */
const SIGN_UP_FIELDS: (keyof SignUpForm)[] = [
  'first_name',
  'last_name',
  'email',
  'password',
  'agreed_to_terms',
  'photographer',
]

/** Begins and ends sessions. Every way to sign in ends in `begin`. */
const authStream: Stream = (actionStream, { dispatch, getState }, request) => {
  /** Gives the answer, or nothing after telling the form why there is none. */
  async function ask<Body extends object>(
    path: string,
    options: ReadOptions<Body>,
    { onReject }: Callbacks,
  ) {
    const answer = await request.json(API + path, options)
    if (!(answer instanceof Failure)) return answer
    dispatch({ type: AUTH_FAIL, payload: answer.error })
    onReject?.()
  }

  /** The cookies of the last person must not travel with the next one's sign-in. */
  async function signIn(path: string, body: unknown, callbacks: Callbacks) {
    await clearCookies()
    return ask(path, { method: 'POST', body, read: readSignIn }, callbacks)
  }

  /** Who is signed in, on which screen, and what they have chosen to see. */
  function getMember() {
    const { auth, nav, settings, home } = getState()
    if (!auth) return
    const value = settings.myCommunityId ?? null
    const choices: readonly Action[] = [
      { type: SETTINGS_CHANGE, field: 'myCommunityId', value },
      homeFilterChange(home.feedFilter),
    ]
    return { id: auth.id, screen: getActiveRoute(nav.afterSignIn ?? nav).key, choices }
  }
  /** The last member whose session has ended. */
  let left: ReturnType<typeof getMember>

  /** Whether the sign-in leads back to the screen that led to it. Nobody must see what another member had open. */
  function comesBack(id: Id) {
    const { auth, nav } = getState()
    if (!nav.afterSignIn) return false
    const isLeft = getActiveRoute(nav.afterSignIn).key === left?.screen
    const owner = auth?.id ?? (isLeft ? left?.id : undefined)
    return !owner || owner === id
  }

  async function begin(
    { token, user_id, new_user, data }: SignIn,
    { email, providerId }: Pick<AuthRecord, 'email' | 'providerId'>,
    { onSuccess }: Callbacks,
  ) {
    const { auth: before, me } = getState()
    const isBack = comesBack(user_id)
    // Somebody else's session ends first, and with it all that was theirs.
    if (before && before.id !== user_id) dispatch({ type: AUTH_OUT, noReq: true })
    await clearCookies()
    const auth = {
      token,
      email,
      id: user_id,
      providerId,
      expires: getExpireKey(AUTH_EXPIRES, 'days'),
    }
    // The challenge that led to the sign-in opens after it, but not when a session is only renewed.
    const { challengeInterest } = before ? {} : me
    const choices = !before && left?.id === user_id ? left.choices : []

    const followUps: Action[] = []
    if (new_user) followUps.push(openToggle('welcome'))
    if (isBack) {
      followUps.push({ type: AUTH_OK, payload: data, auth }, comeBack())
    } else {
      followUps.push({ type: AUTH_OK, payload: data, redirect: 'Me', auth }, navigate('Me'))
    }
    // Newcomers confirm their address first. The prompt that they open after that remembers the challenge.
    if (challengeInterest && data.meta?.policy.media?.upload !== false)
      followUps.push(openToggle('upload', { challenge_id: challengeInterest }))
    followUps.push(...choices, myCommunities(), getNotifications())
    // Newcomers have liked and followed nothing yet.
    if (!new_user && before?.id !== user_id) followUps.push(...getSeen(getState()))

    await setKeychainValue({ type: 'user', value: token })
    setSnowplowUserId(user_id)
    await series(dispatch, followUps)
    // The session may have ended while the user was entering details of uploads, which still wait for them.
    const state = getState()
    if (state.uploads.isEditing && isUploading(state)) dispatch(navigate('Upload'))
    onSuccess?.()
  }

  async function onIn({ email, password, ...callbacks }: Action<typeof AUTH_IN>) {
    const answer = await signIn('/sign_in?cachebust=true', { email, password }, callbacks)
    if (answer) await begin(answer, { email, providerId: EMAIL }, callbacks)
  }

  async function onNew(form: Action<typeof AUTH_NEW>) {
    const answer = await signIn('/sign_up', pick(form, SIGN_UP_FIELDS), form)
    if (!answer) return
    const action = form.photographer ? 'contributor' : 'consumer'
    trackEvent({ category: 'sign_up', action, label: 'email' })
    await begin(answer, { email: form.email, providerId: EMAIL }, form)
  }

  async function onToken({ provider, body, ...callbacks }: Action<typeof AUTH_TOKEN>) {
    const answer = await signIn(provider.apiEndpoint, body, callbacks)
    if (!answer) return
    const label = provider.name.toLowerCase()
    trackEvent(
      answer.new_user
        ? { name: `auth_signup_${label}`, category: 'sign_up', action: 'consumer', label }
        : { name: `auth_signin_${label}`, category: 'sign_in', action: label },
    )
    await begin(answer, { providerId: provider.id }, callbacks)
  }

  async function onOut({ noReq }: Action<typeof AUTH_OUT>) {
    const { auth } = getState()
    left = getMember() ?? left
    if (!noReq) {
      // Sent before the first `await`, this request still has the session that ends here. If it fails, this device has
      // forgotten the session all the same.
      request.json(`${API}/sign_out`, { method: 'DELETE' })
      // Leaves the open screens before they lose what they show.
      dispatch(navigate('Home'))
    }
    setSnowplowUserId(null)
    if (auth && !auth.email && getFacebookAppId()) {
      leaveFacebook().catch((error) => console.warn('Facebook still knows who was here:', error))
    }
    await Promise.all([resetKeychainValue({ type: 'user' }), clearCookies()])
  }

  function succeed(text: string, { onSuccess }: Callbacks) {
    dispatch({ type: ALERT_SUCCESS, section: 'auth', payload: [text], timeout: 6000 })
    onSuccess?.()
  }

  async function onConfirm({ email = 'you', ...callbacks }: Action<typeof AUTH_CONFIRM>) {
    const answer = await ask('/confirmation', { method: 'POST' }, callbacks)
    if (answer) succeed(t('streams.auth.email_confirm', { email }), callbacks)
  }

  async function onPasswordReset({ email, ...callbacks }: Action<typeof AUTH_PASS_RESET>) {
    const answer = await ask('/password', { method: 'POST', body: { email } }, callbacks)
    if (answer) succeed(t('streams.auth.reset_password', { email }), callbacks)
  }

  async function onPasswordChange({ token, ...action }: Action<typeof AUTH_PASS_CHANGE>) {
    const { password, password_confirmation } = action
    const body = { password, password_confirmation, reset_password_token: token }
    const answer = await ask('/password', { method: 'PUT', body }, action)
    if (answer) succeed(t('streams.auth.reset_password_success'), action)
  }

  actionStream.pipe(ofType(AUTH_IN)).subscribe(onIn)
  actionStream.pipe(ofType(AUTH_NEW)).subscribe(onNew)
  actionStream.pipe(ofType(AUTH_TOKEN)).subscribe(onToken)
  actionStream.pipe(ofType(AUTH_OUT)).subscribe(onOut)
  actionStream.pipe(ofType(AUTH_CONFIRM)).subscribe(onConfirm)
  actionStream.pipe(ofType(AUTH_PASS_RESET)).subscribe(onPasswordReset)
  actionStream.pipe(ofType(AUTH_PASS_CHANGE)).subscribe(onPasswordChange)
}

/** Nobody is signed in without a token, or without a profile that screens can show. */
function readSignIn(body: unknown) {
  const answer = accepted<SignIn>(body)
  return answer?.token && answer.user_id && one(answer) ? answer : undefined
}

export default authStream
