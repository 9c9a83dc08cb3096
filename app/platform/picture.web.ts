import { domToBlob } from 'modern-screenshot'
import type * as phone from './picture'
import { openSheet } from './share.web'

/** As wide as the networks show pictures. */
const WIDTH = 1080

let saved = ''

export const takePicture: typeof phone.takePicture = async (view, typeface) => {
  const element: unknown = view
  if (!(element instanceof HTMLElement)) throw new Error('Nothing is there to be seen')
  // Not as large as it looks: whatever holds it may show it smaller.
  const { offsetWidth: width, offsetHeight: height } = element
  const blob = await domToBlob(element, {
    width,
    height,
    scale: Math.max(2, WIDTH / width),
    type: 'image/jpeg',
    quality: 1,
    font: { cssText: await typeface() },
  })

  return {
    async share(name, title) {
      const files = [new File([blob], name, { type: blob.type })]
      // Not every browser has a sheet, and it opens only shortly after a press.
      const result = await openSheet({ files, title }).catch(() => undefined)
      if (!result) save(blob, name)
      return result ?? 'saved'
    },
    release() {},
  }
}

function save(blob: Blob, name: string) {
  // The browser may read the last one for as long as it likes.
  URL.revokeObjectURL(saved)
  saved = URL.createObjectURL(blob)
  const link = document.createElement('a')
  link.href = saved
  link.download = name
  link.click()
}
