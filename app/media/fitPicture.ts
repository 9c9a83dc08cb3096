import { PixelRatio } from 'react-native'
import { setImgixDimensions } from '../core/query'

/** Pixels. Widths in between take the next one, so that neighbours in a grid and other windows can share a file. */
const STEP = 80

/** What was asked for last, by the address of the picture. */
const fitted = new Map<string, string>()

/** Asks the service for a picture as wide as it is shown. Files of this device stay as they are. */
export function fitPicture(uri: string, width: number) {
  if (!uri.startsWith('http')) return uri
  const pixels = Math.ceil((width * PixelRatio.get()) / STEP) * STEP
  const address = setImgixDimensions(uri, pixels)
  fitted.set(uri, address)
  return address
}

/** The size that a tile has loaded: it can stand in at once for a larger picture. */
export const getLoadedPicture = (uri: string) => fitted.get(uri) ?? uri
