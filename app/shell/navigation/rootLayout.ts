import { StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { units } from '../../ui/theme/units'

const { avatar } = units.size

/** The styles of the view around the navigator, and of the tab bar at its foot. */
export const rootLayout = StyleSheet.create({
  container: { flex: 1, width: '100%', backgroundColor: colors.bg },
  tabs: {
    flexDirection: 'row',
    paddingTop: 0,
    paddingHorizontal: units.spacing,
    borderTopWidth: 0,
    borderTopColor: colors.transparent,
    backgroundColor: colors.header,
  },
  tab: { backgroundColor: colors.transparent, paddingVertical: 0, marginVertical: 0 },
  tabImageIcon: {
    width: avatar.medium + 2,
    height: avatar.medium + 2,
    borderRadius: avatar.medium / 2,
  },
})
