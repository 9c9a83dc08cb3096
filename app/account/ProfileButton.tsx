import { StyleSheet, Text, View } from 'react-native'
import { navigate } from '../core/actions'
import type { CurrentUser } from '../core/api'
import { colors } from '../core/colors'
import { connect } from '../state/connect'
import { Button } from '../ui/buttons/Button'
import { Icon } from '../ui/Icon'
import { settingsLayout } from '../ui/layouts/settings'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'
import { UserAvatar } from '../users/UserAvatar'

type Props = { user: Partial<CurrentUser['attributes']>; onPress: () => void }

/** The signed-in user, whose personal details it opens. */
export const ProfileButton = connect((state) => ({ user: state.me.attributes }), {
  onPress: () => navigate('EditMe'),
})(({ user, onPress }: Props) => (
  <Button style={styles.button} onPress={onPress}>
    <View style={styles.person}>
      <UserAvatar avatar={user.avatar} viewMode="profile" />
      <Text numberOfLines={1} style={styles.name}>
        {[user.first_name, user.last_name].filter(Boolean).join(' ')}
      </Text>
    </View>
    <Icon
      name="chevronRight"
      size={units.size.icon.tiny}
      style={[settingsLayout.chevron, styles.chevron]}
    />
  </Button>
))

const styles = StyleSheet.create({
  button: { width: '100%', paddingVertical: 2 * units.spacing },
  person: { flex: 1, alignItems: 'center', gap: units.spacing },
  chevron: { position: 'absolute', right: 0 },
  name: { ...font.headlineH3, color: colors.black },
})
