import type { SharedFile } from '../core/actions'
import { logToSnowplow } from '../core/analytics/track'
import type { getUploadMode } from '../core/config'
import type { IncomingFile } from '../platform/incomingFiles'
import { isVideo, MIN_PIXELS } from './checkFiles'

const MIN_VIDEO_SIDE = 1080

type Mode = ReturnType<typeof getUploadMode>

/** Tells which of the files that another app shared can be uploaded. */
export const checkSharedFiles = (files: readonly IncomingFile[], mode: Mode): SharedFile[] =>
  files.map(({ path, mime, ...file }) => {
    const validFileType = isTaken({ mime }, mode)
    const reason = validFileType ? getRefusal({ mime, ...file }) : undefined
    if (reason) logToSnowplow({ category: 'media_upload_added_error', ...reason })
    return { ...file, url: path, mimeType: mime, validFileType, approved: validFileType && !reason }
  })

const isPhoto = ({ mime }: { mime: string }) => mime.includes('image')

function isTaken(file: { mime: string }, mode: Mode) {
  if (mode === 'none') return false
  return !(mode === 'photo' && isVideo(file)) && !(mode === 'video' && isPhoto(file))
}

function getRefusal(file: Omit<IncomingFile, 'path'>) {
  const { mime, width, height } = file
  if (!isVideo(file) && !isPhoto(file))
    return { action: 'unsupport_file_type', label: mime, property: 'other' }
  const isLarge = isVideo(file)
    ? Math.max(width, height) >= MIN_VIDEO_SIDE
    : width * height > MIN_PIXELS
  if (isLarge) return
  const property = isVideo(file) ? 'video' : 'photo'
  return { action: 'min_resolution', label: `${width}x${height}`, property }
}
