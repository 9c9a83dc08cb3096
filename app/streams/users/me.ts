import { isBoolean, isNotNil, pick, pickBy } from 'es-toolkit'
import {
  type Action,
  AUTH_IN,
  AUTH_OUT,
  alertSuccess,
  type Callbacks,
  type FormError,
  ME_ACCEPT_HERO_INVITE,
  ME_ACCEPTED_HERO_INVITE,
  ME_ACKNOWLEDGEMENT_SAVE,
  ME_ACKNOWLEDGEMENT_SAVED,
  ME_DELETE_REQUEST,
  ME_FAIL,
  ME_GET,
  ME_LOADED,
  ME_OK,
  ME_PASSWORD,
  ME_SAVE,
  ME_SAVED,
  type ProfileEdits,
  undoMe,
} from '../../core/actions'
import type { CurrentUser } from '../../core/api'
import { setKeychainValue } from '../../core/keychain'
import { createAsk } from '../../core/requests/ask'
import { one } from '../../core/requests/bodies'
import type { Failure } from '../../core/requests/failure'
import type { RequestOptions } from '../../core/requests/request'
import { signOutIfRefused, watchPerson } from '../../core/requests/session'
import { path } from '../../core/requests/template'
import { ofType, type Stream } from '../../core/stream'
import { t } from '../../core/texts/translation'
import { getAlerts } from '../../state/alerts'
import { getEdits, getSavedProfile } from '../../state/users/me'

export const API = '/api/v2/me'
export const API_V3 = '/api/v3/me'

/** The service refuses a change of anything else. */
const editable = [
  'email',
  'first_name',
  'last_name',
  'paypal',
  'bio',
  'instagram',
  'twitter',
  'website',
  'open_to_give_feedback',
  'open_to_receive_feedback',
  'subscribed_photographer_stats',
  'subscribed_photographer_news',
  'subscribed_photographer_milestones',
] as const

/** Keeps the signed-in user's own profile in step with the back end. */
const meStream: Stream = (actionStream, store, request) => {
  const { dispatch, getState } = store
  const ask = createAsk(store, request)

  function fail(failure: Failure, isChange = true) {
    const redirect = signOutIfRefused(store, failure)
    // The field to blame may not be on show.
    const payload = { ...failure.error, error_messages: failure.texts }
    dispatch({ type: ME_FAIL, payload, redirect, isChange })
  }

  /** Reads or changes the profile, and gives it as it is now. */
  async function askForProfile(options: RequestOptions, onFail: (failure: Failure) => void) {
    const answer = await ask(API, { ...options, read: one<CurrentUser> }, onFail)
    return answer?.data
  }

  const tell = (text: string) => {
    // Someone who ticks one box after the other needs to be told only once.
    const isTold = getAlerts(getState(), 'me').some((alert) => alert.text === text)
    if (!isTold) dispatch(alertSuccess('me', text))
  }
  const succeed = (text: string) => {
    dispatch({ type: ME_OK })
    tell(text)
  }

  async function onGet({ refresh }: Action<typeof ME_GET>) {
    const { attributes, fresh } = getState().me
    if (fresh && attributes.confirmed && !refresh) return dispatch({ type: ME_OK })

    const payload = await askForProfile({}, (failure) => fail(failure, false))
    if (!payload) return
    dispatch({ type: ME_LOADED, payload })
    await setKeychainValue({ type: 'user', value: getState().auth?.token })
    dispatch({ type: ME_OK })
  }

  /** What is being saved, and what is to be saved after it. Each answer has the whole profile: two would cross. */
  const saves: ProfileEdits[] = []
  let lastSave: Promise<unknown> = Promise.resolve()

  function onSave(callbacks: Action<typeof ME_SAVE>) {
    const { me, errors } = getState()
    const waiting: ProfileEdits = Object.assign({}, ...saves)
    const edits = pickBy(getEdits(me), (value, field) => value !== waiting[field])
    const isSamePerson = watchPerson(store)
    saves.push(edits)
    const saveInTurn = () => (isSamePerson() ? save(edits, errors.me, callbacks) : undefined)
    lastSave = lastSave
      .catch(() => {}) // A fault in one save is no reason to keep the next.
      .then(saveInTurn)
      .finally(() => saves.shift())
  }

  async function save(
    edits: ProfileEdits,
    known: Partial<FormError>,
    { onSuccess, onReject }: Callbacks,
  ) {
    const profile = { ...getSavedProfile(getState().me), ...edits }
    const sent = pickBy(pick(profile, editable), isNotNil)
    const refuse = (failure: Failure) => {
      const { attributes } = getState().me
      // Words wait to be corrected. A box that was ticked can't, so it goes back.
      const ticks = pickBy(edits, (value, field) => isBoolean(value) && value === attributes[field])
      dispatch(undoMe(Object.keys(ticks)))
      fail(failure)
      onReject?.()
    }
    const payload = await askForProfile({ method: 'PATCH', body: sent }, refuse)
    if (!payload) return
    dispatch({ type: ME_SAVED, payload, sent })
    // Why the one before was refused is news to the user.
    if (getState().errors.me === known) dispatch({ type: ME_OK })
    tell(t('streams.me.save_success'))
    onSuccess?.()
  }

  async function onPassword({ onSuccess, ...form }: Action<typeof ME_PASSWORD>) {
    const { current_password, password } = form
    const body = { current_password, password }
    if (!(await ask(`${API}/change-password`, { method: 'PATCH', body }, fail))) return
    succeed(t('streams.me.password_success'))
    // The old password's session ends: the new one begins another.
    const { auth, me } = getState()
    const email = auth?.email ?? me.attributes.email
    if (email) dispatch({ type: AUTH_IN, email, password })
    onSuccess?.()
  }

  async function onAcceptHeroInvite() {
    if (!(await ask(`${API_V3}/accept_hero_invite`, { method: 'POST' }, fail))) return
    succeed(t('streams.me.hero_activated'))
    dispatch({ type: ME_ACCEPTED_HERO_INVITE })
  }

  async function onDeleteRequest({ onReject }: Action<typeof ME_DELETE_REQUEST>) {
    if (!(await ask(`${API_V3}/delete_request`, { method: 'POST' }, fail))) return onReject?.()
    dispatch({ type: ME_OK })
    dispatch({ type: AUTH_OUT })
  }

  async function onAcknowledge({ key }: Action<typeof ME_ACKNOWLEDGEMENT_SAVE>) {
    const address = path(`${API_V3}/acknowledgements?key=:key`, { key })
    const answer = await ask(address, { method: 'POST', read: one<CurrentUser> }, () => {
      // The notice will show once more.
    })
    if (!answer) return
    dispatch({ type: ME_ACKNOWLEDGEMENT_SAVED, payload: answer.data })
    dispatch({ type: ME_OK })
  }

  actionStream.pipe(ofType(ME_GET)).subscribe(onGet)
  actionStream.pipe(ofType(ME_SAVE)).subscribe(onSave)
  actionStream.pipe(ofType(ME_PASSWORD)).subscribe(onPassword)
  actionStream.pipe(ofType(ME_ACCEPT_HERO_INVITE)).subscribe(onAcceptHeroInvite)
  actionStream.pipe(ofType(ME_DELETE_REQUEST)).subscribe(onDeleteRequest)
  actionStream.pipe(ofType(ME_ACKNOWLEDGEMENT_SAVE)).subscribe(onAcknowledge)
}

export default meStream
