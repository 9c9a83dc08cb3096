import { AVATAR_NAME, AVATAR_SIZE, type Crop } from './avatar'
import type { PickedMedia } from './mediaPicker'

/**
 * Lets the user choose a picture and crop it square, and returns an upright JPEG: undefined if they cancel, without a
 * width if it can't be read. Phones have a system screen for cropping, and don't call `crop`.
 */
export async function pickAvatar(_crop: Crop): Promise<PickedMedia | undefined> {
  const { launchImageLibraryAsync, UIImagePickerPreferredAssetRepresentationMode } = await import(
    'expo-image-picker'
  )
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: ['images'],
    allowsEditing: true,
    aspect: [1, 1],
    quality: 1,
    preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
  })
  const asset = assets?.[0]
  if (!asset) return
  try {
    return await toAvatar(asset.uri)
  } catch (error) {
    console.warn('The chosen picture can’t be read:', error)
    const { uri: path, fileName, mimeType } = asset
    return { path, filename: fileName ?? undefined, mime: mimeType ?? '', width: 0, height: 0 }
  }
}

/** Some phones return the picture uncropped, or rotated only by its EXIF data. */
async function toAvatar(path: string): Promise<PickedMedia> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator')
  const source = ImageManipulator.manipulate(path)
  const upright = await source.renderAsync()
  const side = Math.min(upright.width, upright.height)
  const cut = ImageManipulator.manipulate(upright)
    .crop({
      originX: Math.floor((upright.width - side) / 2),
      originY: Math.floor((upright.height - side) / 2),
      width: side,
      height: side,
    })
    .resize({ width: Math.min(side, AVATAR_SIZE) })
  const square = await cut.renderAsync()
  const { uri, width, height } = await square.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 })
  // Each holds a whole picture in memory.
  for (const picture of [source, upright, cut, square]) picture.release()
  return { path: uri, filename: AVATAR_NAME, mime: 'image/jpeg', width, height }
}
