import { StyleSheet, View } from 'react-native'
import { AUTH_OUT } from '../core/actions'
import type { CurrentUser } from '../core/api'
import { colors } from '../core/colors'
import type { ScreenProps } from '../core/navigation/screen'
import { useTranslation } from '../core/texts/translation'
import { connect } from '../state/connect'
import { TextButton } from '../ui/buttons/TextButton'
import { units } from '../ui/theme/units'
import { UserBadge } from '../users/UserBadge'

type Props = ScreenProps & { user: Partial<CurrentUser['attributes']>; onSignOut: () => void }

/** Who is signed in, and the way out. */
export function MeScreen({ user, onSignOut }: Props) {
  const t = useTranslation()
  return (
    <View style={styles.screen}>
      <UserBadge viewMode="card" user={user} showFollowButton={false} style={styles.user} />
      <TextButton variant="outline" label={t('settings.logout')} onPress={onSignOut} />
    </View>
  )
}

export default connect((state) => ({ user: state.me.attributes }), {
  onSignOut: () => ({ type: AUTH_OUT }) as const,
})(MeScreen)

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: units.modalPadding,
    backgroundColor: colors.white,
  },
  user: { marginBottom: 2 * units.spacing },
})
