import { copyText } from './clipboard.web'
import { getSavedFile } from './savedFiles.web'
import type * as phone from './share'
import type { Sharing } from './share.types'

export const canShare: typeof phone.canShare = (what) => {
  if (what === 'app' || !('share' in navigator)) return false
  const photo = new File([], 'photo.jpeg', { type: 'image/jpeg' })
  return what === 'link' || navigator.canShare({ files: [photo] })
}

export const share: typeof phone.share = async (link) => {
  try {
    // Not every browser has a sheet, and it opens only right after a press.
    return await openSheet(link)
  } catch (error) {
    if (!(await copyText(link.url))) throw error
    return 'copied'
  }
}

export const shareFile: typeof phone.shareFile = async ({ address, title }) => {
  const file = getSavedFile(address)
  if (!file) throw new Error('The browser has saved this file for itself')
  return openSheet({ files: [file], title })
}

/** A page reaches other apps through the browser's sheet only. */
export const shareFileTo: typeof phone.shareFileTo = async (_, file) => void (await shareFile(file))

export async function openSheet(data: ShareData): Promise<Sharing> {
  try {
    await navigator.share(data)
    return 'shared'
  } catch (error) {
    if (error instanceof DOMException && error.name === 'AbortError') return 'dismissed'
    throw error
  }
}
