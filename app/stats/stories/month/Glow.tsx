import { StyleSheet, View } from 'react-native'
import { hexToAlpha } from '../../../core/hex'
import { gradient } from '../../../ui/theme/gradient'

type Props = {
  color: string
  /** A second light, from the other corner. */
  other?: string
}

/** Coloured light on a page: from below, and a little from above. */
export const Glow = ({ color, other = color }: Props) => (
  <>
    <View style={[styles.light, radial('50% 108%', color, 0.55, 50)]} />
    <View style={[styles.light, radial('92% -6%', other, 0.35, 42)]} />
  </>
)

const radial = (place: string, color: string, strength: number, reach: number) =>
  gradient(
    `radial-gradient(circle at ${place}, ${hexToAlpha(color, strength)} 0%, ${hexToAlpha(color, strength / 3)} ${reach / 2}%, ${hexToAlpha(color, 0)} ${reach}%)`,
  )

const styles = StyleSheet.create({ light: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } })
