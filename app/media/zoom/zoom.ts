/** How a photo lies in its frame: drawn larger, and moved from the middle. */
export type Zoom = { readonly scale: number; readonly x: number; readonly y: number }
export type Point = { readonly x: number; readonly y: number }
export type Box = { readonly width: number; readonly height: number }

export const atRest: Zoom = { scale: 1, x: 0, y: 0 }

/** The scale after a double tap. */
export const TAPPED_SCALE = 2.5

/** A scale just above 1 counts as 1, because fingers never end exactly where they began. */
const isNear = (scale: number) => {
  'worklet'
  return scale <= 1.009
}

/** Draws the photo at another scale, and keeps what lies at `point` where it is. */
export function scaleAt(zoom: Zoom, scale: number, point: Point): Zoom {
  'worklet'
  const factor = scale / zoom.scale
  return {
    scale,
    x: point.x - (point.x - zoom.x) * factor,
    y: point.y - (point.y - zoom.y) * factor,
  }
}

type Room = {
  /** The photo at rest. */
  photo: Box
  window: Box
  /** From the middle of the photo's frame to that of the window. */
  middle: Point
  maximum: number
}

/** Where a zoomed photo comes to rest: it fills the window as far as it can, and leaves no edge within it. */
export function settle(zoom: Zoom, { photo, window, middle, maximum }: Room): Zoom {
  'worklet'
  if (isNear(zoom.scale)) return { scale: 1, x: 0, y: 0 }
  const held = scaleAt(zoom, Math.min(zoom.scale, maximum), middle)
  const hold = (place: number, center: number, size: number, space: number) => {
    const reach = Math.max(0, (size * held.scale - space) / 2)
    return Math.min(center + reach, Math.max(center - reach, place))
  }
  return {
    scale: held.scale,
    x: hold(held.x, middle.x, photo.width, window.width),
    y: hold(held.y, middle.y, photo.height, window.height),
  }
}

/** The photo's size within its frame, at its own shape. One whose size nobody knows counts as the frame. */
export function fit(photo: Box, frame: Box): Box {
  'worklet'
  if (!photo.width || !photo.height) return frame
  const scale = Math.min(frame.width / photo.width, frame.height / photo.height)
  return { width: photo.width * scale, height: photo.height * scale }
}
