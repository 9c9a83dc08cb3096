import { colors } from '../../../core/colors'
import { Circle, Defs, RadialGradient, Stop } from '../../../ui/vector'
import { Canvas } from './Canvas'

/** Coloured light on black, where the number of a milestone stands. */
export const Limelight = () => (
  <Canvas>
    <Defs>
      {lights.map(({ id, color }) => (
        <RadialGradient key={id} id={id} cx="0.5" cy="0.5" r="0.5">
          <Stop offset="0" stopColor={color} stopOpacity={0.85} />
          <Stop offset="1" stopColor={color} stopOpacity={0} />
        </RadialGradient>
      ))}
    </Defs>
    {lights.map(({ id, x, y, r }) => (
      <Circle key={id} cx={x} cy={y} r={r} fill={`url(#${id})`} />
    ))}
  </Canvas>
)

const lights = [
  { id: 'limeViolet', color: colors.jellyfishDark, x: 40, y: 90, r: 330 },
  { id: 'limeRose', color: colors.strawberryDark, x: 370, y: 180, r: 300 },
]
