import { delay, Mutex, Semaphore } from 'es-toolkit'
import { firstValueFrom } from 'rxjs'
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
import { path } from '../../core/requests/template'
import { tryDispatch } from '../../core/requests/tryDispatch'
import { ofType, type Stream } from '../../core/stream'
import { t } from '../../core/texts/translation'
import { getFileName } from '../../platform/fileName'
import { readPhotoMetadata } from '../../platform/photoMetadata'
import { releaseFile } from '../../platform/pickedFiles'
import { type Transfer, uploader } from '../../platform/uploader'
import type { AppState } from '../../state'
import { getPage } from '../../state/lists/list'
import { getMediaById } from '../../state/media/media'
import { isConnected } from '../../state/network'
import { toTags } from '../../state/uploads/tags'
import { getUploadMeta } from '../../state/uploads/uploads'
import { isSignedIn } from '../../state/users/auth'
import { API as MEDIA_API } from '../media/media'
import { watchOwner } from '../session/owner'
import { createRetry, createUntil } from './retry'
import { createMediaObj, getPrompt, getReport, logDetails, logRemoval } from './uploadedMedia'
import { createAskForTargets, createGetTargets, isRefusal } from './uploadTargets'

export const API = '/api/v3/uploads/success'

const MAX_TRANSFERS = 5
/** Milliseconds between the starts of two transfers, so that the app stays responsive. */
const START_DELAY = 100
/** A target takes no file after an hour. */
const MAX_TARGET_AGE = 3_600_000

type Upload = {
  readonly file: PickedFile
  /** The id that the medium will have. Another target has another id. */
  id: Id
  target: UploadTarget
  /** When the service named the target; 0 until it has. */
  since: number
  /** Each is good for one try. */
  transfer: Transfer
  hasArrived: boolean
  /** Its tries are used up: it waits until the form for the details is closed. */
  isGivenUp: boolean
}

/** Sends the files that a contributor chose, a few at a time, and publishes them with their details. */
const uploadsStream: Stream = (actionStream, store, request) => {
  const { getState, dispatch } = store
  const askForTargets = createAskForTargets(store, request)
  const getTargets = createGetTargets(actionStream, store, askForTargets)
  const retry = createRetry(actionStream, store)
  const until = createUntil(actionStream, store)
  const uploads = new Set<Upload>()
  const isGone = (upload: Upload) => !uploads.has(upload)
  const getOwner = watchOwner(actionStream, store, onOtherUser)
  const starts = new Mutex()
  const places = new Semaphore(MAX_TRANSFERS)
  /** What other apps had shared when the last session ended. */
  let left: readonly SharedFile[] = []
  /** Whether a prompt has opened: once is enough for all uploads that are under way together. */
  let hasPrompted = false

  async function onAccept({ payload: files, meta }: Action<typeof UPLOAD_ACCEPT>) {
    const targets = await getTargets(files)
    if (!targets) {
      for (const { path } of files) releaseFile(path)
      return
    }
    const batch = files.map((file, index): Upload => {
      const target = targets instanceof Failure ? undefined : targets[index]
      const whole = withChallenge(target ?? createPlaceholderTarget(), meta?.challenge_id)
      return {
        file,
        id: whole.medium_id,
        target: whole,
        since: target ? Date.now() : 0,
        transfer: uploader(file, whole),
        hasArrived: false,
        isGivenUp: false,
      }
    })
    if (!isUnderWay()) hasPrompted = false
    for (const upload of batch) uploads.add(upload)
    dispatch({ type: UPLOADS_READY, payload: batch.map(toStatus) })
    await Promise.all(batch.map(prepare))
    // In the order in which they were picked.
    for (const upload of batch) run(upload)
  }

  async function prepare(upload: Upload) {
    const { id, target } = upload
    try {
      show(upload)
      const challenge = target.challenge_id
      if (challenge) dispatch({ type: UPLOAD_META_CHALLENGE_ADD, id, challenge })
      await addMetadata(upload)
    } catch (error) {
      const reason = `${t('streams.upload.failed_to_start_msg')} ${error}`
      dispatch({ type: UPLOAD_FAIL, payload: [`[${getFileName(upload.file)}]: ${reason}`] })
      remove(upload)
    }
  }

  function show({ id, file }: Upload) {
    const owner = getOwner()
    const payload = createMediaObj(file, {
      id,
      status: 'uploading',
      user: owner ? { id: owner } : null,
    })
    dispatch({ type: UPLOAD_READY, payload, meta: { size: file.size } })
  }

  /** Takes tags and a title from the metadata that the photographer wrote into the file. */
  async function addMetadata(upload: Upload) {
    const { id, file } = upload
    const { keywords, title } = await readPhotoMetadata(file.path, file.exif)
    if (isGone(upload)) return
    const tags = toTags(keywords)
    if (tags.length) dispatch({ type: UPLOAD_META_TAGS_ADD, id, tags })
    const isTyped = getUploadMeta(getState(), id).title !== undefined
    if (title && !isTyped) dispatch({ type: UPLOAD_META_TITLE_CHANGE, id, payload: title })
  }

  /** Sends a file and publishes it. When that has failed, it tries again each time the form is closed. */
  async function run(upload: Upload) {
    let error = upload.since ? await attempt(upload) : t('streams.upload.failed_msg')
    while (error) {
      upload.isGivenUp = true
      dispatch({ type: UPLOAD_ERROR, id: upload.id, payload: error })
      onEnd()
      await firstValueFrom(actionStream.pipe(ofType(UPLOAD_EDIT_CLOSE)))
      upload.isGivenUp = false
      error = await attempt(upload)
    }
  }

  /** Returns why it failed, if it did. */
  const attempt = async (upload: Upload) => (await send(upload)) ?? (await publish(upload))

  async function send(upload: Upload) {
    if (upload.hasArrived) return undefined
    const answer = await retry(() => transfer(upload), {
      isWanted: () => !isGone(upload),
      // An old target must be replaced, which changes the id. An open form still uses the id that it shows.
      isReady: (state) => isFormClosed(state) || !isStale(upload),
      onFail: (failure) => !isRefusal(failure),
    })
    return answer instanceof Failure ? getReason(answer, t('streams.upload.failed_msg')) : undefined
  }

  /** One try, as soon as there is a place for it. */
  async function transfer(upload: Upload) {
    await starts.acquire()
    await places.acquire()
    if (!isGone(upload)) await delay(START_DELAY)
    await until(isConnected, isSignedIn)
    starts.release()
    try {
      const targets = isStale(upload) ? await askForTargets([upload.file]) : undefined
      if (targets instanceof Failure) return targets
      if (isGone(upload)) return new Failure()
      if (targets?.[0]) renew(upload, targets[0])

      const { id } = upload
      const task = upload.transfer.start()
      dispatch({ type: UPLOAD_REQUEST, id, payload: task })
      dispatch({ type: UPLOAD_CANCEL_REGISTER, id, payload: () => remove(upload) })
      upload.hasArrived = await task
      if (upload.hasArrived) return upload
      if (!isGone(upload)) renew(upload)
      return new Failure()
    } finally {
      places.release()
    }
  }

  /** Gets an upload ready for another try. Its details follow it to the id of another target. */
  function renew(upload: Upload, target?: UploadTarget) {
    const { id, file } = upload
    if (target) {
      upload.target = withChallenge(target, upload.target.challenge_id)
      upload.id = target.medium_id
      upload.since = Date.now()
      show(upload)
    }
    upload.transfer = uploader(file, upload.target)
    dispatch({ type: UPLOAD_RETRY, id, payload: toStatus(upload) })
  }

  async function publish(upload: Upload) {
    const explain = (failure: Failure) => getReason(failure, t('streams.upload.complete_rejected'))
    const answer = await retry(() => report(upload), {
      isWanted: () => !isGone(upload),
      // The user may still be typing the details.
      isReady: isFormClosed,
      onFail(failure) {
        dispatch({ type: UPLOAD_ERROR, id: upload.id, payload: explain(failure) })
        return true
      },
    })
    return answer instanceof Failure ? explain(answer) : undefined
  }

  async function report(upload: Upload) {
    const owner = getOwner()
    const answer = await request.json(API, {
      method: 'POST',
      body: { media: [getReport(getState(), upload.id, upload.file)] },
      read: anything,
    })
    // This includes an upload that was removed meanwhile: the service shows it all the same.
    if (!(answer instanceof Failure) && getOwner() === owner) complete(upload)
    return answer
  }

  function complete(upload: Upload) {
    const { id, file, target } = upload
    const prompt = hasPrompted ? undefined : getPrompt(getState())
    if (prompt) dispatch(openToggle(prompt))
    hasPrompted = true
    uploads.delete(upload)
    dispatch({
      type: UPLOAD_DONE,
      ids: [id],
      payload: { id, name: getFileName(file), challenge_id: target.challenge_id },
    })
    onEnd()
    replacePlaceholder(id, file)
  }

  const isUnderWay = () => [...uploads].some(({ isGivenUp }) => !isGivenUp)

  /** After the last upload, asks how many are left today. */
  function onEnd() {
    if (!isUnderWay()) dispatch(refreshMe())
  }

  /** The file itself stands for the medium only until the service's record is there. */
  async function replacePlaceholder(id: Id, file: PickedFile) {
    const ask = () => request.json(path(`${MEDIA_API}/:id`, { id }), { read: one<Medium> })
    const answer = await retry(ask, {
      isWanted: () => true,
      onFail: ({ mayPass }) => mayPass,
    })
    if (!answer || answer instanceof Failure) return
    tryDispatch(dispatch, mediaResponse(answer.data))
    // Where the service has no rendition yet, the file goes on to stand in.
    const { image, video } = getMediaById(getState(), id) ?? {}
    const isShown = JSON.stringify({ image, video }).includes(JSON.stringify(file.path))
    if (!isShown) releaseFile(file.path)
  }

  function remove(upload: Upload) {
    const { id, file, transfer } = upload
    uploads.delete(upload)
    transfer.abort()
    releaseFile(file.path)
    dispatch({ type: UPLOAD_REMOVE, ids: [id], payload: { id, name: getFileName(file) } })
  }

  function onCancel({ id }: Action<typeof UPLOAD_CANCEL>) {
    const upload = [...uploads].find((held) => held.id === id)
    if (!upload) return
    logRemoval(getState(), id)
    remove(upload)
    onEnd()
  }

  /** Loads the records of uploads that had just ended when the app was closed. A browser no longer has their files. */
  async function onRestore() {
    await until(isConnected, isSignedIn)
    const state = getState()
    const ids = getPage(1, state.myMedia.pages).filter(
      (id) => getMediaById(state, id)?.status === 'uploading',
    )
    if (ids.length) dispatch({ type: MEDIA_GET_MULTI, ids })
  }

  /** Another person signs in: these files must not be published under their name. */
  function onOtherUser() {
    for (const upload of uploads) remove(upload)
    dispatch({ type: UPLOAD_CANCEL_WAITING })
    // Files that were shared after the sign-out belong to whoever signs in now.
    if (getState().uploads.pendingUploads === left) dispatch({ type: UPLOAD_PENDING_CANCEL })
  }

  actionStream.pipe(ofType(REHYDRATE)).subscribe(onRestore)
  actionStream.pipe(ofType(AUTH_OUT)).subscribe(() => {
    const { auth, uploads } = getState()
    if (auth) left = uploads.pendingUploads
  })
  actionStream.pipe(ofType(UPLOAD_ACCEPT)).subscribe(onAccept)
  actionStream.pipe(ofType(UPLOAD_CANCEL)).subscribe(onCancel)
  actionStream.pipe(ofType(UPLOAD_EDIT_CLOSE)).subscribe(() => logDetails(getState()))
}

const isFormClosed = ({ uploads }: AppState) => !uploads.isEditing
const isStale = ({ since }: Upload) => Date.now() - since > MAX_TARGET_AGE

/** For a file until the service has told where it may go. Media may outlive the page, so the id must not repeat. */
const createPlaceholderTarget = (): UploadTarget => ({
  upload_url: '',
  fields: {},
  medium_id: `file-${Math.random().toString(36).slice(2)}`,
})

/** The challenge that was chosen counts where the service names none. */
const withChallenge = (target: UploadTarget, challenge_id?: Id | null) => ({
  ...target,
  challenge_id: target.challenge_id ?? challenge_id ?? undefined,
})

/** A refusal is shown in the words of the service, so that the user can correct its cause. */
const getReason = (failure: Failure, otherwise: string) =>
  isRefusal(failure) && failure.isExplained ? failure.texts.join(' ') : otherwise

const toStatus = ({ id, file, target, transfer }: Upload): UploadStatus => ({
  ...target,
  id,
  name: getFileName(file),
  uploaded$: transfer.uploaded$,
  request: transfer.start,
})

export default uploadsStream
