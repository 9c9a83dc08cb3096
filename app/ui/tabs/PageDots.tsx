import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { colors } from '../../core/colors'
import { hexToAlpha } from '../../core/hex'
import { RadiusValues, units } from '../theme/units'

type Props = { index: number; count: number; style?: StyleProp<ViewStyle> }

/** Tells which of the pages shows. */
export const PageDots = ({ index, count, style }: Props) => (
  <View aria-hidden style={[styles.row, style]}>
    {Array.from({ length: count }, (_, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place.
      <View key={place} style={[styles.dot, place === index && styles.current]} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: units.spacing, pointerEvents: 'none' },
  dot: {
    width: units.spacing,
    height: units.spacing,
    borderRadius: RadiusValues.CIRCLE,
    backgroundColor: hexToAlpha(colors.white, 0.3),
  },
  current: { backgroundColor: colors.white },
})
