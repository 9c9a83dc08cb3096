import { delay, zip } from 'es-toolkit'
import {
  type Action,
  AUTH_OUT,
  MEDIA_GET_MULTI,
  mediaResponse,
  openToggle,
  type PickedFile,
  REHYDRATE,
  refreshMe,
  type SharedFile,
  UPLOAD_ACCEPT,
  UPLOAD_CANCEL,
  UPLOAD_CANCEL_REGISTER,
  UPLOAD_CANCEL_WAITING,
  UPLOAD_DONE,
  UPLOAD_EDIT_CLOSE,
  UPLOAD_ERROR,
  UPLOAD_FAIL,
  UPLOAD_META_CHALLENGE_ADD,
  UPLOAD_META_TAGS_ADD,
  UPLOAD_META_TITLE_CHANGE,
  UPLOAD_PENDING_CANCEL,
  UPLOAD_READY,
  UPLOAD_REMOVE,
  UPLOAD_REQUEST,
  UPLOAD_RETRY,
  UPLOADS_READY,
  type UploadStatus,
} from '../../core/actions'
import type { Id, Medium, UploadTarget } from '../../core/api'
import { anything, one } from '../../core/requests/bodies'
import { Failure } from '../../core/requests/failure'
import { take } from '../../core/requests/take'
import { path } from '../../core/requests/template'
import { ofType, type Stream } from '../../core/stream'
import { t } from '../../core/texts/translation'
import { getFileName } from '../../platform/fileName'
import { readPhotoNotes } from '../../platform/photoNotes'
import { releaseFile } from '../../platform/pickedFiles'
import { type Transfer, uploader } from '../../platform/uploader'
import { getPage } from '../../state/lists/list'
import { getMediaById } from '../../state/media/media'
import { isConnected } from '../../state/network'
import { toTags } from '../../state/uploads/tags'
import { getUploadMeta } from '../../state/uploads/uploads'
import { isSignedIn } from '../../state/users/auth'
import { API as MEDIA_API } from '../media/media'
import { watchOwner } from '../session/owner'
import { createInsist, createUntil, MOST_TRIES, rest } from './insist'
import { createMediaObj, getPrompt, getReport, logDetails, logRemoval } from './uploadedMedia'
import { createGetTargets } from './uploadTargets'

export const API = '/api/v3/uploads/success'

const MOST_AT_ONCE = 5
/** Between two starts, so that the app stays quick. */
const PAUSE = 100

type Upload = {
  /** The medium will have it. */
  readonly id: Id
  readonly file: PickedFile
  readonly target: UploadTarget
  transfer: Transfer
  tries: number
  /**
   * `resting`: not ready for the queue yet, or not again. `held`: the file has arrived, and waits until the form
   * for its details is closed.
   */
  step: 'resting' | 'waiting' | 'sending' | 'held' | 'publishing' | 'failed'
}

/** Sends the files that a contributor chose, a few at a time, and publishes them with their details. */
const uploadsStream: Stream = (actionStream, store, request) => {
  const { getState, dispatch } = store
  const getTargets = createGetTargets(actionStream, store, request)
  const insist = createInsist(actionStream, store)
  const until = createUntil(actionStream, store)
  const uploads = new Map<Id, Upload>()
  const isGone = (upload: Upload) => uploads.get(upload.id) !== upload
  const getOwner = watchOwner(actionStream, store, onOtherUser)
  /** What other apps had shared when the last session ended. */
  let left: readonly SharedFile[] = []
  let isStarting = false
  /** Once for all that are under way together: people have closed it when the next one is published. */
  let hasPrompted = false

  async function onAccept({ payload: files, meta }: Action<typeof UPLOAD_ACCEPT>) {
    const targets = await getTargets(files)
    if (!targets) {
      for (const { path } of files) releaseFile(path)
      return
    }
    const batch = zip(files, targets).map(([file, target]): Upload => {
      const whole = { ...target, challenge_id: target.challenge_id ?? meta?.challenge_id }
      const transfer = uploader(file, whole)
      return { id: target.medium_id, file, target: whole, transfer, tries: 1, step: 'resting' }
    })
    if (!isUnderWay()) hasPrompted = false
    for (const upload of batch) uploads.set(upload.id, upload)
    dispatch({ type: UPLOADS_READY, payload: batch.map(toStatus) })
    for (const upload of batch) prepare(upload)
  }

  async function prepare(upload: Upload) {
    try {
      await show(upload)
    } catch (error) {
      const reason = `${t('streams.upload.failed_to_start_msg')} ${error}`
      dispatch({ type: UPLOAD_FAIL, payload: [`[${getFileName(upload.file)}]: ${reason}`] })
      return remove(upload)
    }
    enqueue(upload)
  }

  async function show(upload: Upload) {
    const { id, file, target } = upload
    const owner = getOwner()
    const payload = createMediaObj(file, {
      id,
      status: 'uploading',
      user: owner ? { id: owner } : null,
    })
    dispatch({ type: UPLOAD_READY, payload, meta: { size: file.size } })
    const challenge = target.challenge_id
    if (challenge) dispatch({ type: UPLOAD_META_CHALLENGE_ADD, id, challenge })
    await addNotes(upload)
  }

  /** What the photographer wrote into the file needn't be typed again. */
  async function addNotes(upload: Upload) {
    const { id, file } = upload
    const { keywords, title } = await readPhotoNotes(file.path, file.exif)
    if (isGone(upload)) return
    const tags = toTags(keywords)
    if (tags.length) dispatch({ type: UPLOAD_META_TAGS_ADD, id, tags })
    const isTyped = getUploadMeta(getState(), id).title !== undefined
    if (title && !isTyped) dispatch({ type: UPLOAD_META_TITLE_CHANGE, id, payload: title })
  }

  function enqueue(upload: Upload) {
    if (isGone(upload)) return
    upload.step = 'waiting'
    run()
  }

  /** The one whose turn it is, while there is room for another. */
  function getNext() {
    const all = [...uploads.values()]
    const busy = all.filter(({ step }) => step === 'sending' || step === 'publishing')
    return busy.length < MOST_AT_ONCE ? all.find(({ step }) => step === 'waiting') : undefined
  }

  async function run() {
    if (isStarting) return
    isStarting = true
    while (getNext()) {
      await delay(PAUSE)
      await until(isConnected)
      const upload = getNext()
      if (upload) send(upload)
    }
    isStarting = false
  }

  async function send(upload: Upload) {
    const { id, transfer } = upload
    upload.step = 'sending'
    const task = transfer.start()
    dispatch({ type: UPLOAD_REQUEST, id, payload: task })
    dispatch({ type: UPLOAD_CANCEL_REGISTER, id, payload: () => remove(upload) })
    const hasArrived = await task
    if (isGone(upload)) return
    if (!hasArrived) retry(upload)
    else if (getState().uploads.isEditing) upload.step = 'held'
    else publish(upload)
    run()
  }

  async function retry(upload: Upload) {
    const { id, file, target } = upload
    if (upload.tries >= MOST_TRIES) return fail(upload, t('streams.upload.failed_msg'))
    upload.step = 'resting'
    await rest(upload.tries)
    if (isGone(upload)) return

    upload.tries++
    upload.transfer = uploader(file, target)
    dispatch({ type: UPLOAD_RETRY, id, payload: toStatus(upload) })
    enqueue(upload)
  }

  /** It stays with its error until the user removes it. */
  function fail(upload: Upload, payload: string) {
    upload.step = 'failed'
    dispatch({ type: UPLOAD_ERROR, id: upload.id, payload })
  }

  async function publish(upload: Upload) {
    const { id, file } = upload
    const owner = getOwner()
    upload.step = 'publishing'
    const ask = async () => {
      const answer = await request.json(API, {
        method: 'POST',
        body: { media: [getReport(getState(), id, file)] },
        read: anything,
      })
      // Also one that was given up meanwhile: the service shows it all the same.
      if (!(answer instanceof Failure) && getOwner() === owner) complete(upload)
      return answer
    }
    const answer = await insist(ask, {
      isWanted: () => !isGone(upload),
      onFail: () => {
        dispatch({ type: UPLOAD_ERROR, id, payload: t('streams.upload.complete_rejected') })
        return true
      },
    })
    if (answer instanceof Failure) upload.step = 'failed'
    run()
  }

  function complete({ id, file, target: { challenge_id } }: Upload) {
    const prompt = hasPrompted ? undefined : getPrompt(getState())
    if (prompt) dispatch(openToggle(prompt))
    hasPrompted = true
    uploads.delete(id)
    dispatch({
      type: UPLOAD_DONE,
      ids: [id],
      payload: { id, name: getFileName(file), challenge_id },
    })
    onEnd()
    replacePlaceholder(id, file)
  }

  const isUnderWay = () => [...uploads.values()].some(({ step }) => step !== 'failed')

  /** With the last one, how many uploads are left today has changed. */
  function onEnd() {
    if (!isUnderWay()) dispatch(refreshMe())
  }

  /** The file itself stands for the medium only until the service's record is there. */
  async function replacePlaceholder(id: Id, file: PickedFile) {
    const ask = () => request.json(path(`${MEDIA_API}/:id`, { id }), { read: one<Medium> })
    const answer = await insist(ask, {
      isWanted: () => true,
      onFail: ({ mayPass }) => mayPass,
    })
    if (!answer || answer instanceof Failure) return
    take(dispatch, mediaResponse(answer.data))
    // Where the service has no rendition yet, the file goes on to stand in.
    const { image, video } = getMediaById(getState(), id) ?? {}
    const isShown = JSON.stringify({ image, video }).includes(JSON.stringify(file.path))
    if (!isShown) releaseFile(file.path)
  }

  function remove({ id, file, transfer }: Upload) {
    uploads.delete(id)
    transfer.abort()
    releaseFile(file.path)
    dispatch({ type: UPLOAD_REMOVE, ids: [id], payload: { id, name: getFileName(file) } })
    run()
  }

  function onCancel({ id }: Action<typeof UPLOAD_CANCEL>) {
    const upload = uploads.get(id)
    if (!upload) return
    logRemoval(getState(), id)
    remove(upload)
    onEnd()
  }

  function onEditClose() {
    logDetails(getState())
    for (const upload of uploads.values()) if (upload.step === 'held') publish(upload)
  }

  /** The app was closed between the end of an upload and its record. A browser has lost the file meanwhile. */
  async function onRestore() {
    await until(isConnected, isSignedIn)
    const state = getState()
    const ids = getPage(1, state.myMedia.pages).filter(
      (id) => getMediaById(state, id)?.status === 'uploading',
    )
    if (ids.length) dispatch({ type: MEDIA_GET_MULTI, ids })
  }

  /** Files are published under no other name than theirs who chose them. */
  function onOtherUser() {
    for (const upload of uploads.values()) remove(upload)
    dispatch({ type: UPLOAD_CANCEL_WAITING })
    // What was shared since is theirs who sign in now.
    if (getState().uploads.pendingUploads === left) dispatch({ type: UPLOAD_PENDING_CANCEL })
  }

  actionStream.pipe(ofType(REHYDRATE)).subscribe(onRestore)
  actionStream.pipe(ofType(AUTH_OUT)).subscribe(() => {
    const { auth, uploads } = getState()
    if (auth) left = uploads.pendingUploads
  })
  actionStream.pipe(ofType(UPLOAD_ACCEPT)).subscribe(onAccept)
  actionStream.pipe(ofType(UPLOAD_CANCEL)).subscribe(onCancel)
  actionStream.pipe(ofType(UPLOAD_EDIT_CLOSE)).subscribe(onEditClose)
}

const toStatus = ({ id, file, target, transfer }: Upload): UploadStatus => ({
  ...target,
  id,
  name: getFileName(file),
  uploaded$: transfer.uploaded$,
  request: transfer.start,
})

export default uploadsStream
