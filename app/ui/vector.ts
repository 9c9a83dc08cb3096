// Vector shapes, for pictures that are more than an icon. Ids of gradients are known to the whole page.
export {
  Circle,
  Defs,
  G,
  LinearGradient,
  Path,
  RadialGradient,
  Rect,
  Stop,
  Svg,
} from 'react-native-svg'
