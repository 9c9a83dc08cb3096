import { Circle, Path } from '../../../ui/vector'

type Props = {
  x: number
  y: number
  r: number
  /** From one new moon (0) to the next (1). */
  phase: number
}

/** A moon whose lit part shows its phase. */
export function Moon({ x, y, r, phase }: Props) {
  const isWaning = phase > 0.5
  const light = isWaning ? 2 - 2 * phase : 2 * phase
  const edge = r * Math.abs(1 - 2 * light)
  return (
    <>
      <Circle cx={x} cy={y} r={r} fill="#FFF" fillOpacity={0.16} />
      <Path
        d={`M${x} ${y - r}A${r} ${r} 0 0 1 ${x} ${y + r}A${edge} ${r} 0 0 ${light > 0.5 ? 1 : 0} ${x} ${y - r}Z`}
        transform={isWaning ? `rotate(180 ${x} ${y})` : undefined}
        fill="#FFF"
      />
    </>
  )
}
