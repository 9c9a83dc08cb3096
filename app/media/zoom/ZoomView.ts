import { atRest, type Box, fit, type Point, scaleAt, settle, TAPPED_SCALE, type Zoom } from './zoom'

export type ZoomOptions = {
  /** The photo's own size. */
  size: Box
  maximum: number
  onZoomSet: () => void
  onZoomReset: () => void
}

const DURATION = 250

/** Zooms a photo in a browser, within its frame and beyond. */
export class ZoomView {
  zoom = atRest
  isZoomed = false

  constructor(
    private readonly frame: HTMLElement,
    private readonly photo: HTMLElement,
    private readonly options: ZoomOptions,
  ) {}

  /** The position of an event, measured from the middle of the frame. */
  toPoint({ clientX, clientY }: MouseEvent): Point {
    const { left, top, width, height } = this.frame.getBoundingClientRect()
    return { x: clientX - left - width / 2, y: clientY - top - height / 2 }
  }

  show(next: Zoom, duration = 0) {
    const { style } = this.photo
    const isMoving = duration > 0 && !matchMedia('(prefers-reduced-motion)').matches
    style.transition = isMoving ? `transform ${duration}ms ease-out` : ''
    style.transform =
      next.scale === 1 ? '' : `translate(${next.x}px, ${next.y}px) scale(${next.scale})`

    this.zoom = next
    if (next.scale > 1 && !this.isZoomed) {
      this.isZoomed = true
      this.options.onZoomSet()
    }
  }

  /** Moves the photo to the allowed zoom that is nearest to this one. */
  settle(next: Zoom) {
    const { left, top, width, height } = this.frame.getBoundingClientRect()
    const window = { width: innerWidth, height: innerHeight }
    const middle = {
      x: (window.width - width) / 2 - left,
      y: (window.height - height) / 2 - top,
    }
    const { size, maximum, onZoomReset } = this.options
    const photo = fit(size, { width, height })
    this.show(settle(next, { photo, window, middle, maximum }), DURATION)
    if (this.zoom.scale > 1 || !this.isZoomed) return
    this.isZoomed = false
    onZoomReset()
  }

  /** Stops the photo where it is, if it is still moving. */
  stop() {
    const { a, e, f } = new DOMMatrix(getComputedStyle(this.photo).transform)
    if (this.isZoomed) this.show({ scale: a, x: e, y: f })
  }

  toggle(point: Point) {
    this.settle(this.isZoomed ? atRest : scaleAt(this.zoom, TAPPED_SCALE, point))
  }

  reset() {
    if (this.isZoomed) this.settle(atRest)
  }
}
