import { useState } from 'react'
import type { Action, MEDIA_DOWNLOAD } from '../core/actions'
import { trackEvent } from '../core/analytics/track'
import type { Id } from '../core/api'
import { playHaptic } from '../platform/haptics'
import type { MediaRecord } from '../state/mediaRecord'
import { type CustomSize, getDownloadMeta, getVideoSelection } from './downloadSizes'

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
  const [running, setRunning] = useState(0)

  /** Resolves with whether a file was saved. */
  function download(options?: { sharing: true }) {
    if (!media) return Promise.resolve(false)
    const file = getVideoSelection(media, selection)
    trackEvent({
      name: 'media_download_size',
      category: 'download',
      action: file?.width ?? selection,
      label: id,
      property: file ? 'video' : 'photo',
    })
    setRunning((count) => count + 1)
    return new Promise<boolean>((resolve) => {
      const handleComplete = (isSaved: boolean) => {
        if (isSaved) playHaptic('notificationSuccess')
        setRunning((count) => count - 1)
        resolve(isSaved)
      }
      downloadMedia(
        id,
        { ...getDownloadMeta(media, selection, custom), ...options },
        handleComplete,
      )
    })
  }

  return { download, isWorking: running > 0 }
}
