import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { navigate } from '../core/actions'
import { useTranslation } from '../core/texts/translation'
import { IconButton } from '../ui/buttons/IconButton'
import { Logo } from '../ui/Logo'
import { units } from '../ui/theme/units'

/** The row over the feeds. `children` take the place of the logo. */
export function HomeHeader({ children = <Logo /> }: { children?: ReactNode }) {
  const t = useTranslation()
  const dispatch = useDispatch()
  return (
    <View style={styles.row}>
      {children}
      <IconButton
        name="notifications"
        label={t('common.notifications')}
        style={styles.bell}
        onPress={() => dispatch(navigate('Notifications'))}
      />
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
  bell: { marginLeft: 'auto', paddingHorizontal: units.spacing },
})
