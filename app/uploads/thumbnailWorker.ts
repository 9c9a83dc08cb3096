/** Enough for the largest preview on a sharp screen. */
const WIDTH = 720

async function makeThumbnail(uri: string) {
  const file = await (await fetch(uri)).blob()
  const photo = await createImageBitmap(file, { resizeWidth: WIDTH, resizeQuality: 'medium' })
  const canvas = new OffscreenCanvas(photo.width, photo.height)
  // The faster `bitmaprenderer` ignores the orientation of the photo.
  canvas.getContext('2d')?.drawImage(photo, 0, 0)
  return canvas.convertToBlob({ type: 'image/webp' })
}

/** Runs in a worker: takes the address of a photo, and answers with a thumbnail, or with nothing. */
globalThis.onmessage = async ({ data }: MessageEvent<string>) =>
  globalThis.postMessage(await makeThumbnail(data).catch(() => undefined))
