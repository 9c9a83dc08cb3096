import { difference } from 'es-toolkit'
import { firstValueFrom } from 'rxjs'
import {
  type Action,
  alertSuccess,
  getSimilarMedia,
  getUser,
  MEDIA_DELETE,
  MEDIA_EDIT,
  MEDIA_EDIT_LOCATION,
  MEDIA_FAIL,
  MEDIA_GET,
  MEDIA_GET_MULTI,
  MEDIA_LOADED_MULTI,
  MEDIA_OK,
  MEDIA_STATS_LOADED,
  MEDIA_SUBMIT,
  MEDIA_UNSUBMIT,
  MY_MEDIA_DELETED,
  MY_MEDIA_SUBMITTED,
  mediaDataResponse,
  mediaResponse,
} from '../../core/actions'
import type { Id, Medium, MediumDetails, MediumStats, Resource } from '../../core/api'
import { createAsk, createRead, getKnownState } from '../../core/requests/ask'
import { many, one, type Read } from '../../core/requests/bodies'
import { Failure } from '../../core/requests/failure'
import { isSegment, path } from '../../core/requests/template'
import { tryDispatch } from '../../core/requests/tryDispatch'
import { ofType, type Stream } from '../../core/stream'
import { t } from '../../core/texts/translation'
import type { AppState } from '../../state'
import { getMediaById } from '../../state/media/media'
import { getMediaDataById } from '../../state/media/mediaData'
import { keepNewerChoices } from '../../state/newerChoices'
import { getRefetches, getRefill } from '../refetches'

export const API = '/api/v3/media'
const NOT_FOUND = 404

type Edit = Action<
  typeof MEDIA_EDIT | typeof MEDIA_EDIT_LOCATION | typeof MEDIA_SUBMIT | typeof MEDIA_UNSUBMIT
>

const pathOf = (id: Id) => path(`${API}/:id`, { id })

/** Loads single media with all that their screen shows, and changes the user's own. */
const mediaStream: Stream = (actionStream, store, request) => {
  const ask = createAsk(store, request)
  const read = createRead(store, request)
  const fail = (payload: readonly string[], id?: Id, isGone = false) =>
    store.dispatch({ type: MEDIA_FAIL, payload, ...(id && { id }), ...(isGone && { isGone }) })

  function onGet({ id }: Action<typeof MEDIA_GET>) {
    if (!id) return
    const author = getMediaById(store.getState(), id)?.user
    const hasDetails = getMediaDataById(store.getState(), id)
    load(id)
    if (author) store.dispatch(getUser(author))
    if (hasDetails || !isSegment(id)) return
    loadDetails(id)
    loadStats(id)
  }

  async function load(id: Id) {
    const known = getKnownState(store)
    // An id from a link may be one that no address can hold.
    const answer = await (isSegment(id)
      ? read(pathOf(id), { read: one<Medium, MediumDetails> })
      : new Failure({}, NOT_FOUND))
    const held = getMediaById(store.getState(), id)
    if (answer instanceof Failure) {
      // A held medium stays on screen, unless it was deleted. The service may not know a new upload yet.
      const isGone = answer.isGone && held?.status !== 'uploading'
      if (held && !isGone) return
      return fail(getReason(answer), id, isGone)
    }
    const medium = keepNewerChoices(answer.data, known, store.getState())
    if (!tryDispatch(store.dispatch, mediaResponse(medium))) {
      if (!held) fail(new Failure().texts, id)
      return
    }
    const [details] = answer.included ?? []
    if (details) store.dispatch(mediaDataResponse(details))
    store.dispatch({ type: MEDIA_OK, id })
  }

  async function loadDetails(id: Id) {
    const details = await loadExtra(id, 'details', one<MediumDetails>)
    if (details) store.dispatch(mediaDataResponse(details))
    // Every medium has similar ones. They are requested last, since the details bring their authors.
    store.dispatch(getSimilarMedia(id))
  }

  async function loadStats(id: Id) {
    const payload = await loadExtra(id, 'stats', one<Resource<string, MediumStats>>)
    if (payload) store.dispatch({ type: MEDIA_STATS_LOADED, payload })
  }

  async function loadExtra<R>(id: Id, name: 'details' | 'stats', extra: Read<{ data: R }>) {
    const answer = await read(`${pathOf(id)}/${name}`, { read: extra })
    if (!(answer instanceof Failure)) return answer.data
    // Some media have no details or figures, which is no failure. A missing or unreadable answer is one.
    if (answer.status < 400) fail(answer.texts, id)
  }

  async function onGetMulti({ ids }: Action<typeof MEDIA_GET_MULTI>) {
    if (!ids?.length) return
    const known = getKnownState(store)
    const payload = await read(`${API}/bulk?ids=${ids.map(encodeURIComponent)}`, {
      read: many<Medium>,
    })
    // Screens can do without these media.
    if (payload instanceof Failure) return
    const newest = keepNewerChoices(payload, known, store.getState())
    store.dispatch({ type: MEDIA_LOADED_MULTI, payload: newest })
    const found = newest.data.map(({ id }) => id)
    // The others no longer exist. A failure without a text shows no message, but ends the wait for their pictures.
    for (const id of difference(ids, found)) fail([], id)
  }

  async function onDelete({ ids, onSuccess, onReject }: Action<typeof MEDIA_DELETE>) {
    const [id, ...more] = ids
    if (!id) return

    const refetches = getRefetches(store.getState(), 'myMedia', ids)
    const bringBack = ({ texts }: Failure) => {
      fail(texts)
      refetches.forEach(store.dispatch)
    }
    const isDeleted = await (more.length
      ? ask(API, { method: 'DELETE', body: { ids } }, bringBack)
      : ask(pathOf(id), { method: 'DELETE' }, bringBack))
    if (!isDeleted) return onReject?.()
    store.dispatch(alertSuccess('media', `Removed ${ids.length} media(s).`))
    store.dispatch({ type: MY_MEDIA_DELETED, ids })
    getRefill(store.getState(), 'myMedia').forEach(store.dispatch)
    onSuccess?.()
  }

  async function onEdit({ type, medias, ids }: Edit) {
    const isSubmission = type === MEDIA_SUBMIT || type === MEDIA_UNSUBMIT
    if (isSubmission && hasPendingChanges(ids, store.getState())) {
      await firstValueFrom(actionStream.pipe(ofType(MEDIA_EDIT)))
    }
    const refuse = ({ status, texts }: Failure) => {
      if (status < 400) fail(texts)
    }
    if (!(await ask(API, { method: 'PATCH', body: { media: medias } }, refuse))) return
    if (type === MEDIA_SUBMIT) {
      store.dispatch(alertSuccess('media', `Submitted ${medias.length} media(s).`))
    }
    if (isSubmission) store.dispatch({ type: MY_MEDIA_SUBMITTED, ids })
  }

  actionStream.pipe(ofType(MEDIA_GET)).subscribe(onGet)
  actionStream.pipe(ofType(MEDIA_GET_MULTI)).subscribe(onGetMulti)
  actionStream.pipe(ofType(MEDIA_DELETE)).subscribe(onDelete)
  actionStream
    .pipe(ofType(MEDIA_EDIT, MEDIA_EDIT_LOCATION, MEDIA_SUBMIT, MEDIA_UNSUBMIT))
    .subscribe(onEdit)
}

function getReason({ status, mayPass, texts }: Failure): readonly string[] {
  if (mayPass) return [t('common.load_failed')]
  return status < 400 ? texts : [t('streams.media.not_found_error')]
}

/** Some of these media have tags that the service doesn't know yet. */
export const hasPendingChanges = (ids: readonly Id[], { tags }: AppState) =>
  ids.some((id) => tags.unsaved.includes(id))

export default mediaStream
