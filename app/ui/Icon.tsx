import { type StyleProp, View, type ViewStyle } from 'react-native'
import { colors } from '../core/colors'
import { Drawing } from './icons/Drawing'
import { drawings } from './icons/drawings'
import { Glyph } from './icons/Glyph'
import { units } from './theme/units'

const outlines: Readonly<Record<string, string>> = { ...drawings, plusAlt: drawings.plus }

/** The name of one of our own drawings, or of a glyph in the icon font, which has a prefix. */
export type IconName =
  keyof typeof drawings | 'plusAlt' | `ios-${string}` | `md-${string}` | `logo-${string}`

type Props = { name: IconName; size?: number; color?: string; style?: StyleProp<ViewStyle> }

/** An icon. Screen readers skip it: the element around it has the label. */
export function Icon({
  name,
  size = units.size.icon.default,
  color = colors.neutralBlack,
  style,
}: Props) {
  const isGlyph = /^(ios|md|logo)-/.test(name)
  const sign = isGlyph ? (
    <View style={{ width: size, height: size }} aria-hidden>
      <Glyph name={name} size={size} color={color} />
    </View>
  ) : (
    <Drawing
      outline={Object.hasOwn(outlines, name) ? outlines[name] : undefined}
      size={size}
      color={color}
    />
  )
  return style ? <View style={style}>{sign}</View> : sign
}
