import { StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { units } from '../../ui/theme/units'

const { spacing } = units
const { header: height, statusBar } = units.size

/** A black page with a header that floats over it. */
export const mediaLayout = StyleSheet.create({
  container: {
    flex: 1,
    justifyContent: 'flex-start',
    alignItems: 'flex-start',
    backgroundColor: colors.neutralBlack,
    width: '100%',
  },
  headerWrapper: { position: 'absolute', width: '100%', height },
  headerWrapperLandscape: { position: 'absolute', width: '100%', height: height - statusBar },
  header: {
    elevation: 0,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    height,
    marginLeft: 2 * spacing,
    marginRight: 2 * spacing,
  },
})
