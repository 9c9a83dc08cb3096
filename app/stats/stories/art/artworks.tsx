import { range } from 'es-toolkit'
import { colors } from '../../../core/colors'
import {
  Circle,
  Defs,
  G,
  LinearGradient,
  Path,
  RadialGradient,
  Rect,
  Stop,
} from '../../../ui/vector'
import { Canvas, FixedCanvas, middle } from './Canvas'
import { Moon } from './Moon'

// All of them play with discs, light and shade, like the mark of the product.

const MONTHS = 12
const { x: middleX, y: middleY } = middle
const around = (radius: number, share: number) => ({
  x: middleX + radius * Math.sin(2 * Math.PI * share),
  y: middleY - radius * Math.cos(2 * Math.PI * share),
})

/** The moons of a year, in a circle around the texts. */
export const YearOfMoons = () => (
  <Canvas>
    <Defs>
      <LinearGradient id="dusk" x1="0" y1="0" x2="0" y2="1">
        <Stop offset="0" stopColor="#3F3FA6" />
        <Stop offset="0.55" stopColor={colors.jellyfishDark} />
        <Stop offset="0.85" stopColor="#D59AE0" />
        <Stop offset="1" stopColor="#FFB59A" />
      </LinearGradient>
      <RadialGradient id="duskGlow" cx="0.5" cy="0.5" r="0.5">
        <Stop offset="0" stopColor="#FFF" stopOpacity={0.22} />
        <Stop offset="1" stopColor="#FFF" stopOpacity={0} />
      </RadialGradient>
    </Defs>
    <Rect width="390" height="844" fill="url(#dusk)" />
    <Circle cx={middleX} cy={middleY} r={330} fill="url(#duskGlow)" />
    {range(MONTHS).map((month) => (
      <Moon key={month} {...around(169, month / MONTHS)} r={13} phase={month / MONTHS} />
    ))}
  </Canvas>
)

/** A great sun with its halo. */
export const Sun = () => (
  <Canvas>
    <Defs>
      <LinearGradient id="sun" x1="0" y1="0" x2="0" y2="1">
        <Stop offset="0" stopColor="#FF5F3A" />
        <Stop offset="1" stopColor="#FFC23D" />
      </LinearGradient>
    </Defs>
    {[430, 360, 295].map((r) => (
      <Circle key={r} cx={middleX} cy={300} r={r} fill={colors.papaya} fillOpacity={0.13} />
    ))}
    <Circle cx={middleX} cy={300} r={235} fill="url(#sun)" />
  </Canvas>
)

const RAYS = 16
const ray = (from: number, to: number) => {
  const [start, end] = [around(900, from), around(900, to)]
  return `M${middleX} ${middleY}L${start.x} ${start.y}L${end.x} ${end.y}Z`
}

/** Rays that come from behind the medal of a hero. */
export const Rays = () => (
  <FixedCanvas>
    <G transform="translate(0 -80)">
      {range(RAYS).map((k) => (
        <Path
          key={k}
          d={ray((k - 0.25) / RAYS, (k + 0.25) / RAYS)}
          fill={colors.alienDisabled}
          fillOpacity={0.7}
        />
      ))}
    </G>
  </FixedCanvas>
)

/** A sun that fills more and more of the sky. */
export const Sunrise = () => (
  <Canvas>
    <Defs>
      <LinearGradient id="sunrise" x1="0" y1="0" x2="0" y2="1">
        <Stop offset="0" stopColor={colors.sunshine} />
        <Stop offset="1" stopColor="#FF9F45" />
      </LinearGradient>
    </Defs>
    {[860, 740, 620].map((r) => (
      <Circle key={r} cx={middleX} cy={950} r={r} fill={colors.sunshine} fillOpacity={0.4} />
    ))}
    <Circle cx={middleX} cy={950} r={500} fill="url(#sunrise)" />
  </Canvas>
)

/** Discs that shine through each other. */
export const Discs = () => (
  <Canvas>
    <Defs>
      <LinearGradient id="disc" x1="0" y1="0" x2="1" y2="1">
        <Stop offset="0" stopColor="#6C6CE0" />
        <Stop offset="1" stopColor="#FFB3D9" />
      </LinearGradient>
    </Defs>
    {[
      { x: 60, y: 160, r: 190 },
      { x: 330, y: 330, r: 210 },
      { x: 90, y: 640, r: 230 },
      { x: 380, y: 800, r: 170 },
    ].map(({ x, y, r }) => (
      <Circle key={y} cx={x} cy={y} r={r} fill="url(#disc)" fillOpacity={0.45} />
    ))}
  </Canvas>
)

const orbits = [
  { r: 310, at: 0.95, size: 9, fill: colors.papaya },
  { r: 310, at: 0.07, size: 5, fill: colors.sunshine },
  { r: 355, at: 0.04, size: 7, fill: colors.alien },
  { r: 355, at: 0.45, size: 11, fill: colors.jellyfish },
  { r: 355, at: 0.92, size: 10, fill: colors.jellyfish },
  { r: 410, at: 0.55, size: 6, fill: colors.strawberry },
] as const

/** Many small planets on their orbits. */
export const Orbits = () => (
  <FixedCanvas>
    {[310, 355, 410].map((r) => (
      <Circle
        key={r}
        cx={middleX}
        cy={middleY}
        r={r}
        fill="none"
        stroke="#FFF"
        strokeOpacity={0.2}
      />
    ))}
    {orbits.map(({ r, at, size, fill }) => {
      const { x, y } = around(r, at)
      return <Circle key={`${r} ${at}`} cx={x} cy={y} r={size} fill={fill} />
    })}
  </FixedCanvas>
)

/** Rings that go out from a drop. */
export const Ripples = () => (
  <Canvas>
    {[460, 380, 300, 220, 140].map((r, k) => (
      <Circle key={r} cx={middleX} cy={260} r={r} fill={k % 2 ? colors.alien : '#3DB870'} />
    ))}
  </Canvas>
)

/** The background of the row that leads to the story. */
export const MoonRow = () => (
  <Canvas viewBox="0 0 358 68">
    <Defs>
      <LinearGradient id="duskRow" x1="0" y1="0" x2="1" y2="0.3">
        <Stop offset="0" stopColor="#4B4BB5" />
        <Stop offset="0.6" stopColor={colors.jellyfishDark} />
        <Stop offset="1" stopColor="#D59AE0" />
      </LinearGradient>
    </Defs>
    <Rect width="358" height="68" fill="url(#duskRow)" />
    {/* Close to the sides: the words between them are long in some languages. */}
    {rowMoons.map(([x, phase]) => (
      <Moon key={phase} x={x} y={34} r={7} phase={phase} />
    ))}
  </Canvas>
)

const rowMoons = [
  [18, 0.12],
  [40, 0.3],
  [318, 0.7],
  [340, 0.88],
] as const
