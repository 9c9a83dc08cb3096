import type { makePieces, Path } from './pieces'

export type Fall = {
  canvas: OffscreenCanvas
  /** Pixels for each point. */
  sharpness: number
  pieces: ReturnType<typeof makePieces>
  size: { width: number; height: number }
  /** In milliseconds. */
  duration: number
}

function draw({ canvas, sharpness, pieces, size: { width, height }, duration }: Fall) {
  const context = canvas.getContext('2d')
  if (!context) return globalThis.postMessage('done')
  const shape = new Path2D()
  shape.roundRect(-width / 2, -height / 2, width, height, height / 2)

  let start: number | undefined
  requestAnimationFrame(function step(time) {
    start ??= time
    const left = Math.max(0, 1 - (time - start) / duration)
    const progress = 1 - left ** 2
    const along = ([from, to]: Path) => from + progress * (to - from)
    context.reset()
    for (const { look, x, y, turn, tilt } of pieces) {
      context.setTransform(sharpness, 0, 0, sharpness, sharpness * along(x), sharpness * along(y))
      context.rotate((along(turn) * Math.PI) / 180)
      context.scale(1, Math.cos((along(tilt) * Math.PI) / 180))
      context.fillStyle = look.backgroundColor
      context.fill(shape)
    }
    if (left) requestAnimationFrame(step)
    else globalThis.postMessage('done')
  })
}

/** Runs in a worker: so the pieces fall smoothly while the page around them is still being made. */
globalThis.onmessage = ({ data }: MessageEvent<Fall>) => draw(data)
