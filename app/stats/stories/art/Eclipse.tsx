import { colors } from '../../../core/colors'
import { Circle, Defs, RadialGradient, Stop } from '../../../ui/vector'
import { FixedCanvas, middle } from './Canvas'

/** The greatest width of texts within the dark disc. */
export const DISC = 296

type Props = {
  /** The id of the gradient, which must be unique in the window. */
  id: string
  /** Colours of the light, from the moon's edge outwards. */
  light: readonly [near: string, between: string, far: string]
}

/** A solar eclipse. The texts of the page stand on its dark disc. */
export const Eclipse = ({ id, light: [near, between, far] }: Props) => (
  <FixedCanvas>
    <Defs>
      <RadialGradient id={id} cx="0.5" cy="0.5" r="0.5">
        <Stop offset="0.43" stopColor="#FFF" />
        <Stop offset="0.47" stopColor={near} stopOpacity={0.85} />
        <Stop offset="0.58" stopColor={between} stopOpacity={0.4} />
        <Stop offset="0.78" stopColor={far} stopOpacity={0.16} />
        <Stop offset="1" stopColor={far} stopOpacity={0} />
      </RadialGradient>
    </Defs>
    <Circle cx={middle.x} cy={middle.y} r={400} fill={`url(#${id})`} />
    <Circle cx={middle.x} cy={middle.y} r={175} fill={colors.blacker} />
  </FixedCanvas>
)
