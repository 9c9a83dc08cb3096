import { colors } from '../../../core/colors'
import { Circle, Defs, RadialGradient, Stop } from '../../../ui/vector'
import { FixedCanvas, middle } from './Canvas'

/** As far as texts fit into the dark. */
export const DISC = 296

type Props = {
  /** No other picture of the window may have it. */
  id: string
  /** Colours of the light, from the moon's edge outwards. */
  light: readonly [near: string, between: string, far: string]
}

/** The sun behind the moon. What is said stands in the dark. */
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
