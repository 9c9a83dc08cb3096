import { colors } from '../../../core/colors'
import { Path, Svg } from '../../../ui/vector'

/** The sign of a hero, for the corner of their picture. */
export const HeroStar = ({ size }: { size: number }) => (
  <Svg viewBox="0 0 60 60" width={size} height={size}>
    <Path
      d="M30 8l6.6 14.2 15.4 2-11.4 10.7 3 15.3L30 42.6 16.4 50.2l3-15.3L8 24.2l15.4-2Z"
      fill={colors.sunshine}
      stroke={colors.neutralBlack}
      strokeWidth={8}
      strokeLinejoin="round"
    />
  </Svg>
)
