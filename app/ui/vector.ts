// Vector shapes, for pictures that are more than an icon. The ids of gradients must be unique within the whole page.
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
