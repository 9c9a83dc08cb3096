/** The greatest height of a medium in any layout. */
export const MAX_HEIGHT = 650
export const MIN_HEIGHT = 325

export type MediaSizes = {
  /** The size for the greatest height, before the width is limited. */
  mediaHeight: number
  mediaWidth: number
  /** Height over width: a width times this is the height. Layout styles want the reverse. */
  aspectRatio: number
  /** The box within the bounds. */
  maxWidth: number
  maxHeight: number
  minHeight?: number
  minWidth?: number
}

type Asked = {
  media: { readonly width: number; readonly height: number }
  maxHeight?: number
  maxWidth?: number
  minHeight?: number
}

/** The box that shows a medium in its own shape. A medium without a size gets a square one. */
export function calculateMediaSize({ media, ...bounds }: Asked): MediaSizes {
  const mediaHeight = Math.trunc(Math.min(MAX_HEIGHT, bounds.maxHeight || MAX_HEIGHT))
  const hasSize = media.width > 0 && media.height > 0
  const mediaWidth = hasSize
    ? Math.max(1, Math.trunc(media.width / (media.height / mediaHeight)))
    : mediaHeight
  const aspectRatio = mediaHeight / mediaWidth
  const maxWidth = Math.trunc(Math.min(mediaWidth, bounds.maxWidth || mediaWidth))
  const maxHeight = maxWidth === mediaWidth ? mediaHeight : Math.trunc(maxWidth * aspectRatio)
  const minHeight = bounds.minHeight || (maxHeight === mediaHeight ? MIN_HEIGHT : undefined)
  const minWidth = minHeight === MIN_HEIGHT ? Math.trunc(MIN_HEIGHT / aspectRatio) : undefined
  return { mediaHeight, mediaWidth, aspectRatio, maxWidth, maxHeight, minHeight, minWidth }
}
