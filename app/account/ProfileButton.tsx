import { StyleSheet } from 'react-native'
import { navigate } from '../core/actions'
import type { CurrentUser } from '../core/api'
import { connect } from '../state/connect'
import { Button } from '../ui/buttons/Button'
import { Icon } from '../ui/Icon'
import { units } from '../ui/theme/units'
import { UserProfile } from '../users/UserProfile'
import { settingsLayout } from './settingsLayout'

type Props = { user: Partial<CurrentUser['attributes']>; onPress: () => void }

/** Shows the signed-in user, and opens their personal details. */
export const ProfileButton = connect((state) => ({ user: state.me.attributes }), {
  onPress: () => navigate('EditMe'),
})(({ user, onPress }: Props) => (
  <Button style={styles.button} onPress={onPress}>
    {/* `showHeroStatus` leaves out the hero's badge, which is a button itself. */}
    <UserProfile id="me" user={user} showHeroStatus hideBio hideLocation darkText />
    <Icon
      name="chevronRight"
      size={units.size.icon.tiny}
      style={[settingsLayout.chevron, styles.chevron]}
    />
  </Button>
))

const styles = StyleSheet.create({
  button: { width: '100%', paddingVertical: 2 * units.spacing },
  chevron: { position: 'absolute', right: 0 },
})
