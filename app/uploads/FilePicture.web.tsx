import { useEffect, useState } from 'react'
import { Picture } from '../ui/Picture'
import type * as phone from './FilePicture'

/** Browsers paint a photo of 48 megapixels anew at each step of scrolling. So a small copy is shown. */
export const FilePicture: typeof phone.FilePicture = ({ uri, ...props }) => {
  const [copy, setCopy] = useState<{ of: string; uri: string }>()
  useEffect(() => {
    let isCurrent = true
    getCopy(uri).then((small) => {
      if (isCurrent) setCopy({ of: uri, uri: small })
    })
    return () => {
      isCurrent = false
    }
  }, [uri])
  return copy?.of === uri && <Picture uri={copy.uri} {...props} />
}

/** Enough for the largest preview on a sharp screen. */
const WIDTH = 720

/** They take little, and stay until the page goes. */
const copies = new Map<string, Promise<string>>()
let latest: Promise<unknown> = Promise.resolve()

/** One after the other: each takes the memory of the whole photo for a moment. */
function getCopy(uri: string): Promise<string> {
  // Only files of this device: what comes from the service is small already.
  if (!uri.startsWith('blob:')) return Promise.resolve(uri)
  const known = copies.get(uri)
  if (known) return known
  const copy = latest.then(() => makeCopy(uri)).catch(() => uri)
  copies.set(uri, copy)
  latest = copy
  return copy
}

async function makeCopy(uri: string) {
  const file = await (await fetch(uri)).blob()
  const photo = await createImageBitmap(file, { resizeWidth: WIDTH, resizeQuality: 'medium' })
  const canvas = new OffscreenCanvas(photo.width, photo.height)
  canvas.getContext('bitmaprenderer')?.transferFromImageBitmap(photo)
  return URL.createObjectURL(await canvas.convertToBlob({ type: 'image/webp' }))
}
