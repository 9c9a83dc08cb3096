import { range } from 'es-toolkit'

/** How a view differs from its final state: its offset in points, its scale and its opacity. */
export type Keyframe = { x?: number; y?: number; scale?: number; opacity?: number }

/** A keyframe animation, played when a view is first shown. */
export type Motion = {
  /** At even steps in time. */
  keyframes: readonly Keyframe[]
  /** Milliseconds, like `delay`. */
  duration: number
  delay?: number
  isEndless?: boolean
  /** The animation shows progress, and so plays with reduced motion, too. */
  isProgress?: boolean
}

const STEPS = 60

/** Springs from `from` to its own place. */
export function spring(
  from: Keyframe,
  { stiffness, damping }: { stiffness: number; damping: number },
  delay = 0,
): Motion {
  const decay = damping / 2
  const swing = Math.sqrt(stiffness - decay ** 2)
  // Less than a thousandth of the way is left by then: nobody sees it stop.
  const seconds = 7.5 / decay
  const keyframes = range(STEPS).map((step) => {
    const time = (step / STEPS) * seconds
    const turn = Math.cos(swing * time) + (decay / swing) * Math.sin(swing * time)
    return between(from, Math.exp(-decay * time) * turn)
  })
  return { keyframes: [...keyframes, between(from, 0)], duration: seconds * 1000, delay }
}

/** `distance` is 1 at `from`, and 0 at the own place. */
const between = ({ x = 0, y = 0, scale = 1 }: Keyframe, distance: number): Keyframe => ({
  x: x * distance,
  y: y * distance,
  scale: 1 - (1 - scale) * distance,
})

/** Fades in within a second. */
export const fadeIn = (delay = 0): Motion => ({
  keyframes: [{ opacity: 0 }, { opacity: 0.2 }, { opacity: 0.8 }, { opacity: 1 }],
  duration: 1000,
  delay,
})
