import { isBoolean, isEmptyObject, isNotNil, pickBy } from 'es-toolkit'
import { take } from 'rxjs'
import {
  type Action,
  AUTH_IN,
  AUTH_OUT,
  alertSuccess,
  type Callbacks,
  type FormError,
  keepEdits,
  ME_ACCEPT_HERO_INVITE,
  ME_ACCEPTED_HERO_INVITE,
  ME_ACKNOWLEDGEMENT_SAVE,
  ME_ACKNOWLEDGEMENT_SAVED,
  ME_CHANGE,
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
import { nameField } from '../../core/texts/text'
import { type Key, t } from '../../core/texts/translation'
import { askBeforeLeaving } from '../../platform/leaving'
import { getAlerts } from '../../state/alerts'
import { getEdits, getUnsaved, hasUnsaved } from '../../state/users/me'
import { watchForm } from '../screens'

export const API = '/api/v2/me'
export const API_V3 = '/api/v3/me'

/** The attributes that users can change, with the texts that name them. The service refuses a change of any other. */
const editable = {
  email: 'common.email',
  first_name: 'settings.fname',
  last_name: 'settings.lname',
  paypal: 'settings.paypal_field',
  bio: 'settings.bio',
  instagram: 'settings.instagram_field',
  twitter: 'settings.twitter_field',
  website: 'common.website',
  open_to_give_feedback: 'settings.open_to_give_feedback',
  open_to_receive_feedback: 'settings.open_to_receive_feedback',
  subscribed_photographer_stats: 'settings.subscribed_photographer_stats',
  subscribed_photographer_news: 'settings.subscribed_photographer_news',
  subscribed_photographer_milestones: 'settings.subscribed_photographer_milestones',
} as const satisfies Partial<Record<keyof ProfileEdits, Key>>

export type EditableField = keyof typeof editable

const isEditable = (field: string): field is EditableField => Object.hasOwn(editable, field)

/** "www.ada.example", with or without a path. An email address doesn't match. */
const host = /^\s*[\p{L}\p{N}-]+(\.[\p{L}\p{N}-]+)*\.\p{L}[\p{L}\p{N}-]+(:\d+)?([/?#]\S*)?\s*$/u

/** Adds the scheme, without which a website doesn't open. */
const complete = (website?: string) =>
  website && host.test(website) ? `https://${website.trim()}` : website

/** Returns whole sentences that name their field, since that may not be on screen. */
function explain({ noAuth, error: { error_messages, errors = {} } }: Failure) {
  if (noAuth) return [t('streams.me.signed_out')]
  if (error_messages.length) return error_messages
  return Object.entries(errors).flatMap(([field, messages]) =>
    messages.map((message) => nameField(message, isEditable(field) && t(editable[field]))),
  )
}

/** Keeps the signed-in user's own profile in step with the back end. */
const meStream: Stream = (actionStream, store, request) => {
  const { dispatch, getState } = store
  const ask = createAsk(store, request)

  function fail(failure: Failure, tell?: ReturnType<typeof watchForm>) {
    const redirect = signOutIfRefused(store, failure)
    const error = { ...failure.error, error_messages: explain(failure) }
    const payload = tell ? tell(error) : error
    dispatch({ type: ME_FAIL, payload, redirect, isChange: Boolean(tell) })
  }

  /** Returns the `onFail` of a change that is sent now. */
  function watchChange() {
    const tell = watchForm(store)
    return (failure: Failure) => fail(failure, tell)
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

  /** How many saves have been answered. */
  let saved = 0

  async function onGet(action: Action<typeof ME_GET>): Promise<unknown> {
    const { attributes, fresh } = getState().me
    if (fresh && attributes.confirmed && !action.refresh) return dispatch({ type: ME_OK })

    const before = saved
    const payload = await askForProfile({}, (failure) => {
      const { id, uploading } = getState().me
      // The profile that is held stays, so there is nothing to tell, unless a new avatar waits for this answer.
      if (failure.noAuth || id === null || uploading) fail(failure)
    })
    if (!payload) return
    // The answer may lack what has been saved meanwhile.
    if (saved !== before) return onGet(action)
    dispatch({ type: ME_LOADED, payload })
    await setKeychainValue({ type: 'user', value: getState().auth?.token })
    dispatch({ type: ME_OK })
  }

  /** The edits of the pending save, and of those queued after it. Each answer has the whole profile, so two would cross. */
  const saves: ProfileEdits[] = []
  let lastSave: Promise<unknown> = Promise.resolve()

  function onSave(callbacks: Action<typeof ME_SAVE>) {
    const { me, errors } = getState()
    const waiting: ProfileEdits = Object.assign({}, ...saves)
    const edits = pickBy(getEdits(me), (value, field) => value !== waiting[field])
    const isSamePerson = watchPerson(store)
    const refuse = watchChange()
    saves.push(edits)
    const saveInTurn = () =>
      isSamePerson() ? save(edits, errors.me, refuse, callbacks) : undefined
    lastSave = lastSave
      .catch(() => {}) // A fault in one save must not stop the next.
      .then(saveInTurn)
      .finally(() => saves.shift())
  }

  async function save(
    edits: ProfileEdits,
    known: Partial<FormError>,
    refuse: (failure: Failure) => void,
    { onSuccess, onReject }: Callbacks,
  ) {
    const onFail = (failure: Failure) => {
      const { attributes } = getState().me
      // Refused texts stay, so that the user can correct them. Checkboxes go back to what is saved.
      const ticks = pickBy(edits, (value, field) => isBoolean(value) && value === attributes[field])
      dispatch(undoMe(Object.keys(ticks)))
      const { me } = getState()
      keep(pickBy(edits, (value, field) => !isBoolean(value) && !(field in me.before)))
      refuse(failure)
      onReject?.()
    }
    // The whole profile is sent, and another device may have changed the rest of it. With a method, this read counts as
    // a part of the change: when the session has ended, the sign-in leads back here.
    const held = await askForProfile({ method: 'GET' }, onFail)
    if (!held) return
    const profile: ProfileEdits = { ...held.attributes, ...edits }
    // Some providers tell no email address, and the service takes no empty one.
    const sent = pickBy({ ...profile, website: complete(profile.website) }, (value, field) =>
      field === 'email' ? Boolean(value) : isEditable(field) && isNotNil(value),
    )
    const payload = await askForProfile({ method: 'PATCH', body: sent }, onFail)
    if (!payload) return
    saved++
    // `edits` has the texts as they were typed, by which the state recognises what is stored now. What waits for a later
    // save isn't, though it may be the same: a box that was ticked three times would show the second time once more.
    const waiting: ProfileEdits = Object.assign({}, ...saves.slice(1))
    const stored = pickBy({ ...sent, ...edits }, (_, field) => !(field in waiting))
    dispatch({ type: ME_SAVED, payload, sent: stored })
    // `ME_OK` clears the errors, but those of an earlier save that failed meanwhile must stay.
    if (getState().errors.me === known) dispatch({ type: ME_OK })
    tell(t('streams.me.save_success'))
    onSuccess?.()
  }

  /** Edits whose editor has been left wait until it shows again. */
  function keep(edits: ProfileEdits) {
    if (!isEmptyObject(edits)) dispatch(keepEdits({ ...getUnsaved(getState().me), ...edits }))
  }

  /** The sign-out empties the profile. When the service has ended the session, unsaved edits must outlast that. */
  function onOut({ noReq }: Action<typeof AUTH_OUT>) {
    if (noReq) keep(Object.assign({}, ...saves, getEdits(getState().me)))
  }

  async function onPassword({ onSuccess, ...form }: Action<typeof ME_PASSWORD>) {
    const { current_password, password } = form
    const body = { current_password, password }
    if (!(await ask(`${API}/change-password`, { method: 'PATCH', body }, watchChange()))) return
    succeed(t('streams.me.password_success'))
    // A new password ends the session, so this signs in again with it.
    const { auth, me } = getState()
    const email = auth?.email ?? me.attributes.email
    if (email) dispatch({ type: AUTH_IN, email, password })
    onSuccess?.()
  }

  async function onAcceptHeroInvite() {
    if (!(await ask(`${API_V3}/accept_hero_invite`, { method: 'POST' }, watchChange()))) return
    succeed(t('streams.me.hero_activated'))
    dispatch({ type: ME_ACCEPTED_HERO_INVITE })
  }

  async function onDeleteRequest({ onReject }: Action<typeof ME_DELETE_REQUEST>) {
    if (!(await ask(`${API_V3}/delete_request`, { method: 'POST' }, watchChange())))
      return onReject?.()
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

  actionStream
    .pipe(ofType(ME_CHANGE), take(1))
    .subscribe(() => askBeforeLeaving(() => hasUnsaved(getState().me)))
  actionStream.pipe(ofType(AUTH_OUT)).subscribe(onOut)
  actionStream.pipe(ofType(ME_GET)).subscribe(onGet)
  actionStream.pipe(ofType(ME_SAVE)).subscribe(onSave)
  actionStream.pipe(ofType(ME_PASSWORD)).subscribe(onPassword)
  actionStream.pipe(ofType(ME_ACCEPT_HERO_INVITE)).subscribe(onAcceptHeroInvite)
  actionStream.pipe(ofType(ME_DELETE_REQUEST)).subscribe(onDeleteRequest)
  actionStream.pipe(ofType(ME_ACKNOWLEDGEMENT_SAVE)).subscribe(onAcknowledge)
}

export default meStream
