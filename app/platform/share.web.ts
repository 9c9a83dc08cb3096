import { copyText } from './clipboard.web'
import { getSavedFile } from './savedFiles.web'
import type * as phone from './share'

export const canShare: typeof phone.canShare = (what) => {
  if (what === 'app' || !('share' in navigator)) return false
  const photo = new File([], 'photo.jpeg', { type: 'image/jpeg' })
  return what === 'link' || navigator.canShare({ files: [photo] })
}

export const share: typeof phone.share = async (link) => {
  try {
    // Not every browser has a sheet, and it opens only right after a press.
    await navigator.share(link)
    return 'shared'
  } catch (error) {
    if (isDismissal(error)) return 'shared'
    if (!(await copyText(link.url))) throw error
    return 'copied'
  }
}

export const shareFile: typeof phone.shareFile = async ({ address, title }) => {
  const file = getSavedFile(address)
  if (!file) throw new Error('The browser has saved this file for itself')
  await navigator.share({ files: [file], title }).catch((error) => {
    if (!isDismissal(error)) throw error
  })
}

/** A page reaches other apps through the browser's sheet only. */
export const shareFileTo: typeof phone.shareFileTo = (_, file) => shareFile(file)

const isDismissal = (error: unknown) => error instanceof DOMException && error.name === 'AbortError'
