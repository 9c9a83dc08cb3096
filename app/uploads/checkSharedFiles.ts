import type { SharedFile } from '../core/actions'
import { logToSnowplow } from '../core/analytics/track'
import type { getUploadMode } from '../core/config'
import type { IncomingFile } from '../platform/incomingFiles'

const MIN_PIXELS = 4_000_000
const MIN_VIDEO_SIDE = 1080

type Mode = ReturnType<typeof getUploadMode>

/** Tells which of the files that another app shared can be uploaded. */
export const checkSharedFiles = (files: readonly IncomingFile[], mode: Mode): SharedFile[] =>
  files.map(({ path, mime, ...file }) => {
    const validFileType = isTaken(mime, mode)
    const reason = validFileType ? getRefusal({ mime, ...file }) : undefined
    if (reason) logToSnowplow({ category: 'media_upload_added_error', ...reason })
    return { ...file, url: path, mimeType: mime, validFileType, approved: validFileType && !reason }
  })

const isVideo = (mime: string) => mime.includes('video')
const isPhoto = (mime: string) => mime.includes('image')

function isTaken(mime: string, mode: Mode) {
  if (mode === 'none') return false
  return !(mode === 'photo' && isVideo(mime)) && !(mode === 'video' && isPhoto(mime))
}

function getRefusal({ mime, width, height }: Omit<IncomingFile, 'path'>) {
  if (!isVideo(mime) && !isPhoto(mime))
    return { action: 'unsupport_file_type', label: mime, property: 'other' }
  const isLarge = isVideo(mime)
    ? Math.max(width, height) >= MIN_VIDEO_SIDE
    : width * height > MIN_PIXELS
  if (isLarge) return
  const property = isVideo(mime) ? 'video' : 'photo'
  return { action: 'min_resolution', label: `${width}x${height}`, property }
}
