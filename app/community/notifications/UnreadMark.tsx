import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { colors } from '../../core/colors'
import { hasNotifications } from '../../state/community/connectHasNotifications'
import { RadiusValues, units } from '../../ui/theme/units'

/** A badge over the icon beside it, while there is news that the user hasn't seen. */
export const UnreadMark = () =>
  useSelector(hasNotifications) && <View testID="unread" style={styles.mark} />

const SIZE = 8

const styles = StyleSheet.create({
  /** At the upper right corner of the icon, which stands in the middle. On phones, `left: '50%'` would be elsewhere. */
  mark: {
    position: 'absolute',
    top: -units.spacing / 2,
    alignSelf: 'center',
    width: SIZE,
    height: SIZE,
    transform: [{ translateX: 10 }],
    borderRadius: RadiusValues.CIRCLE,
    backgroundColor: colors.papaya,
    pointerEvents: 'none',
  },
})
