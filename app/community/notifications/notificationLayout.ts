import { StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { units } from '../../ui/theme/units'

const { spacing, buttonHeight } = units
const { statusBar, filter } = units.size
const { header } = units.feedPadding

/** The header that floats over the list. */
export const notificationHeaderHeight = statusBar + filter + 2 * spacing

export const notificationLayout = StyleSheet.create({
  container: { flex: 1, padding: 0, backgroundColor: colors.white },
  closeWrap: { paddingLeft: header.left, paddingRight: header.right },
  closeButton: {
    paddingLeft: 1.2 * spacing,
    paddingRight: 1.2 * spacing,
    width: buttonHeight,
    height: buttonHeight,
    justifyContent: 'center',
  },
  /** The dot that says there is something unread. */
  blip: {
    position: 'absolute',
    width: 8,
    height: 8,
    borderRadius: 8,
    backgroundColor: colors.papaya,
    bottom: '50%',
    left: '50%',
    transform: [{ translateX: 6 }, { translateY: -spacing }],
    zIndex: 1,
  },
  headerWrap: { width: '100%', flexDirection: 'row' },
  header: { flex: 1 },
  list: { marginTop: 0 },
  statusBar: { width: '100%', height: statusBar + spacing, backgroundColor: colors.white },
  ctaWrap: {
    marginTop: 4 * spacing,
    marginBottom: 2 * spacing,
    paddingLeft: 2 * spacing,
    paddingRight: 2 * spacing,
  },
  filter: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    width: '100%',
    zIndex: 4,
    backgroundColor: colors.white,
    paddingBottom: spacing,
  },
})
