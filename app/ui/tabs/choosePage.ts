import type { Pan } from '../sliding/pan.types'

const MIN_VELOCITY = 150

/** The page that a pan ends on: `start` or a neighbour of it. */
export function choosePage(
  pan: Pan,
  start: number,
  { width, last }: { width: number; last: number },
) {
  'worklet'
  const { translationX, translationY, velocityX, velocityY } = pan
  const isSideways =
    Math.abs(translationX) > Math.abs(translationY) && Math.abs(velocityX) >= Math.abs(velocityY)
  const isFast = Math.abs(velocityX) > MIN_VELOCITY
  const isBackward = isFast && velocityX * translationX < 0
  const isFar = Math.abs(translationX) > width / 1.75
  if (!isSideways || isBackward || !(isFast || isFar)) return start
  return Math.min(Math.max(start - Math.sign(translationX), 0), last)
}
