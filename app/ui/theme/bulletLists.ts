import { StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { bodyLineHeightMultiplier, font } from './typography'
import { units } from './units'

const { spacing } = units

export const listStyles = StyleSheet.create({
  item: { flexDirection: 'row', marginBottom: spacing, paddingHorizontal: spacing },
  bullet: {
    marginTop: 3,
    marginRight: spacing,
    color: colors.primary,
    fontSize: 7,
    lineHeight: 7 * bodyLineHeightMultiplier,
  },
  icon: { marginRight: 2 * spacing },
  text: { ...font.bodyS, flex: 1, paddingTop: 0.5, color: colors.textSecondary },
})
