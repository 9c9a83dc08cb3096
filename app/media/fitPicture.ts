import { PixelRatio } from 'react-native'
import { setImgixDimensions } from '../core/query'

/** Pixels. Widths in between take the next one, so that neighbours in a grid and other windows can share a file. */
const STEP = 80

/** Asks the service for a picture as wide as it is shown. Files of this device stay as they are. */
export const fitPicture = (uri: string, width: number) =>
  uri.startsWith('http')
    ? setImgixDimensions(uri, Math.ceil((width * PixelRatio.get()) / STEP) * STEP)
    : uri
