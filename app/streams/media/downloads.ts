import { throttle } from 'es-toolkit'
import {
  type Action,
  alertError,
  ME_DOWNLOADS_ADD,
  ME_DOWNLOADS_REMOVE,
  MEDIA_DOWNLOAD,
  MEDIA_SHARE,
} from '../../core/actions'
import { logCrash } from '../../core/analytics/track'
import type { Id, Url } from '../../core/api'
import { watchPerson } from '../../core/requests/session'
import { path } from '../../core/requests/template'
import { ofType, type Stream } from '../../core/stream'
import { t } from '../../core/texts/translation'
import { whenIdle } from '../../platform/idle'
import { saveFile } from '../../platform/savedFiles'
import { canSaveDownloads } from '../../platform/storagePermission'
import { requestReview } from '../../platform/storeReview'
import type { AppState } from '../../state'
import { getDownloadProgress, Progress } from '../../state/media/downloads'
import { getMediaById } from '../../state/media/media'
import type { MediaRecord } from '../../state/media/mediaRecord'
import { isSignedIn } from '../../state/users/auth'

export const API = '/api/v3/media'

type Meta = NonNullable<Action<typeof MEDIA_DOWNLOAD>['meta']>

/** Saves photos and videos on the device. */
const downloadsStream: Stream = (actionStream, store, request) => {
  let lastShared: Id | undefined

  async function onDownload({ id, meta = {}, onComplete }: Action<typeof MEDIA_DOWNLOAD>) {
    const isSaved = await download(id, meta)
    onComplete?.(isSaved)
    if (isSaved && !meta.sharing && id !== lastShared) askForReview(store.getState())
  }

  async function download(id: Id, meta: Meta) {
    const isSamePerson = watchPerson(store)
    const isVisitor = !isSignedIn(store.getState())
    /** A visitor who has signed in meanwhile is still the one who asked. */
    const isWanted = () => isVisitor || isSamePerson()

    await null // The slice creates the progress when it handles the action, which is after the streams.
    const progress = getDownloadProgress(store.getState(), id)
    const onProgress = throttle((percent: number) => progress?.next(percent), 16)

    function fail(text: 'save_permissions' | 'download_failed') {
      onProgress.cancel()
      progress?.next(Progress.FAILED)
      if (isWanted()) store.dispatch(alertError('media', t(`streams.media.${text}`)))
      return false
    }

    if (!(await canSaveDownloads(meta.saveToFiles).catch(refuse))) return fail('save_permissions')
    await new Promise<void>(whenIdle)
    const media = getMediaById(store.getState(), id)
    const url = meta.url ?? getDownloadURI((media?.image ?? media?.video)?.download_link, meta)
    if (!media || !url) return fail('download_failed')

    const file = { url, name: getDownloadName(id, media), title: media.title || media.slug }
    const address = await saveFile({ ...file, toFiles: meta.saveToFiles, onProgress }).catch(
      () => null,
    )
    if (address === null) return fail('download_failed')
    // The file stays on the device, but it is no download of the next person.
    if (!isWanted()) return false
    if (!address) {
      // The user has chosen no folder.
      onProgress.cancel()
      store.dispatch({ type: ME_DOWNLOADS_REMOVE, id })
      return false
    }
    store.dispatch({ type: ME_DOWNLOADS_ADD, id, payload: address })
    track(id)
    return true
  }

  const track = (id: Id) =>
    request(path(`${API}/:id/track_download`, { id }), { method: 'POST' }).catch(() => {
      // Users needn't know that a download wasn't counted.
    })

  actionStream.pipe(ofType(MEDIA_DOWNLOAD)).subscribe(onDownload)
  actionStream.pipe(ofType(MEDIA_SHARE)).subscribe(({ id }) => {
    lastShared = id
  })
}

function refuse(error: Error) {
  logCrash(error)
  return false
}

/** Asks the image service for a size; one side keeps the proportions, both crop to what matters. */
export function getDownloadURI(link: Url | null | undefined, { width, height }: Meta = {}) {
  if (!link) return ''
  const query = [
    height && `h=${height}`,
    width && `w=${width}`,
    width && height && 'fit=crop&crop=entropy',
  ].filter(Boolean)
  if (!query.length) return link
  return `${link}${link.includes('?') ? '&' : '?'}${query.join('&')}`
}

export const getDownloadName = (id: Id, { image }: MediaRecord) =>
  `ombrix-media-${id}.${image ? 'jpeg' : 'mp4'}`

/** Asks for a review only when people have saved some files, and know the app. */
export function askForReview({ downloads }: AppState) {
  if (Object.keys(downloads.filesById).length < 3) return
  requestReview().catch(() => {
    // A failure does no harm: the system may decide not to ask anyway.
  })
}

export default downloadsStream
