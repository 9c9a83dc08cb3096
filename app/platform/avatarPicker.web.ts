import { AVATAR_NAME, AVATAR_SIZE, type Square } from './avatar'
import type * as phone from './avatarPicker'
import { chooseFiles, measurePhoto } from './mediaPicker.web'

/** Browsers open a file picker only while they handle a press, so nothing may be awaited before. */
export const pickAvatar: typeof phone.pickAvatar = async (crop) => {
  const [file] = await chooseFiles(['image/*'], { single: true })
  if (!file) return
  const path = URL.createObjectURL(file)
  try {
    const size = await measurePhoto(path)
    if (!size.width) return { path, filename: file.name, mime: file.type, ...size }
    const square = await crop({ path, ...size })
    return square && (await cut(path, square))
  } finally {
    URL.revokeObjectURL(path)
  }
}

/** Crops and scales in one step: in most phones' browsers no canvas can hold 48 megapixels. */
async function cut(path: string, { x, y, side }: Square) {
  const picture = new Image()
  picture.src = path
  await picture.decode()
  const size = Math.min(Math.round(side), AVATAR_SIZE)
  const canvas = document.createElement('canvas')
  canvas.width = canvas.height = size
  const context = canvas.getContext('2d')
  if (!context) throw new Error('There is no memory left to draw in.')
  // A JPEG has no transparency: such pixels would turn black.
  context.fillStyle = 'white'
  context.fillRect(0, 0, size, size)
  context.imageSmoothingQuality = 'high'
  context.drawImage(picture, x, y, side, side, 0, 0, size, size)
  const blob = await new Promise<Blob>((resolve, reject) =>
    canvas.toBlob(
      (made) => (made ? resolve(made) : reject(new Error('No JPEG'))),
      'image/jpeg',
      0.9,
    ),
  )
  const file = { path: URL.createObjectURL(blob), filename: AVATAR_NAME, mime: blob.type }
  return { ...file, size: blob.size, width: size, height: size }
}
