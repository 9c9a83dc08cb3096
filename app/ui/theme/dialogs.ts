import { StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { boxBorder } from './borders'
import { font } from './typography'
import { units } from './units'

const outside = 2 * units.spacing
const inside = 3 * units.spacing

// Each sheet has the look that all dialogs share, `base`, and one entry for each variant.

export const dialogStyles = StyleSheet.create({
  base: {
    ...boxBorder,
    borderColor: colors.border,
    margin: outside,
    maxWidth: 400,
    alignSelf: 'center',
    zIndex: 1,
  },
  default: { backgroundColor: colors.white },
})

export const dialogHeaderStyles = StyleSheet.create({
  base: { paddingTop: inside, paddingHorizontal: inside, ...font.headlineH4 },
  default: { color: colors.black },
})

export const dialogBodyStyles = StyleSheet.create({
  base: { paddingHorizontal: inside, paddingVertical: inside },
  default: {},
})

export const dialogActionsStyles = StyleSheet.create({
  base: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingHorizontal: inside,
    paddingBottom: inside / 2,
  },
  default: {},
})
