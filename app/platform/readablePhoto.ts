import type { PickedMedia } from './mediaPicker'

const isReadable = ({ mime }: PickedMedia) =>
  !mime.startsWith('image/') || /^image\/(jpe?g|png|webp)$/.test(mime)

/**
 * Phones keep photos in formats that the service and most browsers can't read, such as HEIC: these become a JPEG. One
 * that the phone can't read itself has no width.
 */
export async function toReadable(file: PickedMedia): Promise<PickedMedia> {
  if (isReadable(file)) return file
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator')
  try {
    const source = ImageManipulator.manipulate(file.path)
    const photo = await source.renderAsync()
    const { uri, width, height } = await photo.saveAsync({
      format: SaveFormat.JPEG,
      compress: 0.95,
    })
    // Each holds the whole photo in memory.
    photo.release()
    source.release()
    const filename = file.filename?.replace(/(\.\w+)?$/, '.jpg')
    return { ...file, path: uri, filename, mime: 'image/jpeg', width, height, size: undefined }
  } catch {
    return { ...file, width: 0, height: 0 }
  }
}
