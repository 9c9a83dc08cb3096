import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { UnreadMark } from '../community/notifications/UnreadMark'
import { navigate } from '../core/actions'
import { useTranslation } from '../core/texts/translation'
import { hasNotifications } from '../state/community/connectHasNotifications'
import { IconButton } from '../ui/buttons/IconButton'
import { Logo } from '../ui/Logo'
import { units } from '../ui/theme/units'

/** The row over the feeds. `children` take the place of the logo. */
export function HomeHeader({ children = <Logo /> }: { children?: ReactNode }) {
  const t = useTranslation()
  const dispatch = useDispatch()
  const hasNews = useSelector(hasNotifications)
  return (
    <View style={styles.row}>
      {children}
      <View style={styles.bell}>
        <IconButton
          name="notifications"
          label={t(hasNews ? 'notifications.unread' : 'common.notifications')}
          style={styles.button}
          onPress={() => dispatch(navigate('Notifications'))}
        />
        <UnreadMark />
      </View>
    </View>
  )
}

const { left, right } = units.feedPadding.header

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: units.size.homeBanner,
    paddingLeft: left,
    paddingRight: right - units.spacing,
  },
  bell: { marginLeft: 'auto' },
  button: { paddingHorizontal: units.spacing },
})
