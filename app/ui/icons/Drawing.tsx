import Svg, { Path } from 'react-native-svg'

type Props = { outline?: string; size: number; color: string }

/** Without an outline, an empty box of the same size. */
export const Drawing = ({ outline, size, color }: Props) => (
  <Svg viewBox="0 0 256 256" width={size} height={size} fill={color} aria-hidden>
    {outline && <Path d={outline} />}
  </Svg>
)
