/** What a tap does. */
export type Zone = 'back' | 'pause' | 'next'

/** The zone of a tap. `x` and `y` run from 0 to 1 across the story. Near its top and foot, a tap does nothing. */
export function findZone({ x, y }: { x: number; y: number }): Zone | undefined {
  if (y <= 0.1 || y >= 0.8 || x < 0 || x > 1) return undefined
  if (x < 1 / 3) return 'back'
  return x > 2 / 3 ? 'next' : 'pause'
}
