import { domToBlob } from 'modern-screenshot'
import { download } from './download.web'
import { openSheet } from './share.web'
import type * as phone from './snapshot'

/** As wide as the networks show pictures. */
const WIDTH = 1080

/** Milliseconds after which images that haven't loaded are left out. */
const LOAD_TIMEOUT = 3000

export const takeSnapshot: typeof phone.takeSnapshot = async (view, typeface) => {
  const element: unknown = view
  if (!(element instanceof HTMLElement)) throw new Error('Nothing is there to be seen')
  // The size before any scaling, since a parent may show the element smaller.
  const { offsetWidth: width, offsetHeight: height } = element
  const blob = await domToBlob(element, {
    width,
    height,
    scale: Math.max(2, WIDTH / width),
    type: 'image/jpeg',
    quality: 1,
    font: { cssText: await typeface() },
    // If this took longer, the browser would forget the press, without which it opens no share sheet.
    timeout: LOAD_TIMEOUT,
    filter: (node) => !(node instanceof HTMLImageElement) || isWithin(node, element),
  })

  return {
    async share(name, title) {
      const files = [new File([blob], name, { type: blob.type })]
      // Not every browser has a sheet, and it opens only shortly after a press.
      const result = await openSheet({ files, title }).catch(() => undefined)
      if (!result) download(blob, name)
      return result ?? 'saved'
    },
    release() {},
  }
}

/** In points: an image that has just moved out of the view may come back while the picture is taken. */
const MARGIN = 50

/** Most images of a moving row lie outside the view, and each of them would cost time. */
function isWithin(part: HTMLElement, whole: HTMLElement) {
  const [inner, outer] = [part.getBoundingClientRect(), whole.getBoundingClientRect()]
  return (
    inner.right > outer.left - MARGIN &&
    inner.left < outer.right + MARGIN &&
    inner.bottom > outer.top - MARGIN &&
    inner.top < outer.bottom + MARGIN
  )
}
