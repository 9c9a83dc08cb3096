import type { PickedFile } from '../core/actions'
import type { Translate } from '../core/texts/translation'
import { getFileName } from '../platform/fileName'

export const MIN_PIXELS = 4_000_000

type Refusal = { reason: 'unreadable' | 'too_small' | 'over_limit'; text: string }

export const isVideo = ({ mime }: { mime: string }) => mime.includes('video')

/** Returns for each picked file why it can't be uploaded, if so. Refused files don't count towards the limit. */
export function checkFiles(files: readonly PickedFile[], limit: number, t: Translate) {
  let room = limit
  return files.map((file): { file: PickedFile; refusal?: Refusal } => {
    const refusal = getRefusal(file, t)
    if (refusal) return { file, refusal }
    if (room-- > 0) return { file }
    const text = t('upload.refused.over_limit', { name: getFileName(file), max_count: limit })
    return { file, refusal: { reason: 'over_limit', text } }
  })
}

function getRefusal(file: PickedFile, t: Translate): Refusal | undefined {
  const { width, height } = file
  if (!width || !height) {
    const text = t('upload.refused.invalid', { name: getFileName(file) })
    return { reason: 'unreadable', text }
  }
  if (isVideo(file) || width * height >= MIN_PIXELS) return undefined
  return { reason: 'too_small', text: t('upload.refused.too_small') }
}
