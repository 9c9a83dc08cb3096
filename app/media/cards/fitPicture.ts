import { PixelRatio } from 'react-native'
import { setImgixDimensions } from '../../core/texts/query'
import { keepLoaded } from './loadedPictures'

/**
 * Asks the service for a picture in exactly the size in which it is shown: then nothing is left to scale, which would
 * cost frames. Files of this device stay as they are.
 */
export function fitPicture(uri: string, width: number, height: number) {
  if (!uri.startsWith('http')) return uri
  const density = PixelRatio.get()
  const fitted = setImgixDimensions(uri, Math.round(width * density), Math.round(height * density))
  keepLoaded(uri, fitted)
  return fitted
}
