import { StyleSheet } from 'react-native'
import { colors } from '../core/colors'
import { units } from '../ui/theme/units'
import { homeHeaderHeight } from './homeHeader'

const { spacing } = units
const { statusBar } = units.size

export const homeLayout = StyleSheet.create({
  container: { flex: 1, padding: 0, backgroundColor: colors.white },
  statusBar: { width: '100%', height: statusBar + spacing, backgroundColor: colors.white },
  filters: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    width: '100%',
    height: homeHeaderHeight,
    zIndex: 4,
    backgroundColor: colors.white,
    paddingBottom: spacing,
  },
})
