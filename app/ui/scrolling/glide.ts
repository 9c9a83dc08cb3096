// Animations of a number, one step a frame. Each returns a function that cancels it.

type Glide = { duration: number; onStep: (value: number) => void }

/** Eases in: goes from `start` to `end`, ever faster. */
export const glide = (start: number, end: number, { duration, onStep }: Glide) =>
  run((time) => {
    const share = Math.min(time / duration, 1)
    onStep(start + (end - start) * share ** 3)
    return share < 1
  })

type Decay = { onStep: (value: number) => void; onRest?: () => void }

/** What is left of the velocity after each millisecond: the phones' own lists slow down like that. */
const DECELERATION = 0.998
/** In points a second: anything slower looks still. */
const MIN_VELOCITY = 10

/** Like `withDecay`: goes on from `start` with a velocity in points a second, ever slower. */
export const decay = (start: number, velocity: number, { onStep, onRest }: Decay) =>
  run((time) => {
    const left = Math.exp((DECELERATION - 1) * time)
    onStep(start + (velocity / 1000 / (1 - DECELERATION)) * (1 - left))
    const isMoving = Math.abs(velocity) * left > MIN_VELOCITY
    if (!isMoving) onRest?.()
    return isMoving
  })

/** `step` gets the milliseconds since the start, and returns whether the animation goes on. */
function run(step: (time: number) => boolean) {
  const begin = performance.now()
  let isOver = false
  const next = () => {
    if (isOver || !step(performance.now() - begin)) return
    requestAnimationFrame(next)
  }
  requestAnimationFrame(next)
  return () => {
    isOver = true
  }
}
