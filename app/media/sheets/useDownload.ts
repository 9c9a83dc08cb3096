/*
 * Starts downloads of one medium and turns their completion callback into a promise. Each call
 * reports the chosen size, clears old media alerts, counts itself as running and then dispatches
 * the download. When the callback arrives, it gives haptic feedback or offers the settings, lowers
 * the count and resolves the promise.
 */
import { useState } from 'react'
import { useStore } from 'react-redux'
import { type Action, clearAlert, type MEDIA_DOWNLOAD } from '../../core/actions'
import { trackEvent } from '../../core/analytics/track'
import type { Id } from '../../core/api'
import { useTranslation } from '../../core/texts/translation'
import { playHaptic } from '../../platform/haptics'
import type { AppState } from '../../state'
import { getAlerts } from '../../state/alerts'
import type { MediaRecord } from '../../state/media/mediaRecord'
import { type CustomSize, getDownloadMeta, getVideoSelection } from './downloadSizes'
import { offerSettings } from './useSavePermission'

type Download = Action<typeof MEDIA_DOWNLOAD>

export type Downloadable = {
  id: Id
  media?: MediaRecord
  downloadMedia: (
    id: Id,
    meta: Download['meta'],
    onComplete: NonNullable<Download['onComplete']>,
  ) => void
}

const noSize: CustomSize = { width: '', height: '' }

/** Saves a medium in the chosen size, and tells whether that is under way. */
export function useDownload(
  { id, media, downloadMedia }: Downloadable,
  selection = 'large',
  custom = noSize,
) {
  const t = useTranslation()
  // The store is read at the moment of a download rather than subscribed to, so new alerts don't
  // render the component again.
  const { dispatch, getState } = useStore<AppState, Action>()
  // A count instead of a flag, because downloads can overlap: if two run and one ends, 1 is left
  // and `isWorking` stays true.
  const [running, setRunning] = useState(0)

  /** Resolves with whether a file was saved. */
  function download(options?: { sharing: true }) {
    if (!media) return Promise.resolve(false)
    // Photos have no file here, so the report names their selection, such as 'medium', where a
    // video reports its width in pixels.
    const file = getVideoSelection(media, selection)
    trackEvent({
      name: 'media_download_size',
      category: 'download',
      action: file?.width ?? selection,
      label: id,
      property: file ? 'video' : 'photo',
    })
    // The alerts of the last download don't apply to this one.
    for (const _ of getAlerts(getState(), 'media')) dispatch(clearAlert('media', 0))
    setRunning((count) => count + 1)
    const meta = { ...getDownloadMeta(media, selection, custom), ...options }
    return new Promise<boolean>((resolve) => {
      // Has to be called once for each download, as it both lowers the count and settles the
      // promise. A failure ends in false, not in a rejection. The settings dialog is not awaited,
      // and it is left out for downloads with `saveToFiles`.
      const handleComplete = (isSaved: boolean) => {
        if (isSaved) playHaptic('notificationSuccess')
        else if (!meta.saveToFiles) void offerSettings(t)
        setRunning((count) => count - 1)
        resolve(isSaved)
      }
      downloadMedia(id, meta, handleComplete)
    })
  }

  return { download, isWorking: running > 0 }
}
