// Vector shapes, for pictures that are more than an icon. Ids of gradients are known to the whole page.
export {
  Circle,
  Defs,
  G,
  Line,
  LinearGradient,
  Path,
  Polyline,
  RadialGradient,
  Rect,
  Stop,
  Svg,
  Text,
} from 'react-native-svg'
