import type { Box } from './zoom'

export type ZoomablePhotoProps = {
  uri: string
  /** The placeholder: a smaller picture that is there already. */
  preview?: string
  label?: string
  /** The photo's own size: only its shape counts. */
  size: Box
  /** Its owner may end the zoom, too. */
  isZoomed: boolean
  onZoomSet: () => void
  onZoomReset: () => void
  /** Called with `true` when the photo can't be loaded, and with `false` once it has loaded. */
  onMissing?: (isMissing: boolean) => void
  maximumZoomScale?: number
}
