import { PixelRatio } from 'react-native'
import { setImgixDimensions } from '../../core/texts/query'

/**
 * Asks the service for a picture in exactly the size in which it is shown: then nothing is left to scale, which would
 * cost frames. Files of this device stay as they are.
 */
export function fitPicture(uri: string, width: number, height: number) {
  if (!uri.startsWith('http')) return uri
  const density = PixelRatio.get()
  return setImgixDimensions(uri, Math.round(width * density), Math.round(height * density))
}
