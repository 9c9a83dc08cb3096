import { StyleSheet } from 'react-native'
import { trackEvent } from '../core/analytics/track'
import type { Id, UserAttributes } from '../core/api'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import { getUserLink } from '../core/webLinks'
import { TextButton } from '../ui/buttons/TextButton'
import { units } from '../ui/theme/units'
import { useSharing } from '../ui/useSharing'
import { getFullName } from './getFullName'
import { userLayout } from './userLayout'

type Props = { id: Id | 'me'; user: Readonly<Partial<UserAttributes>> }

/** Shares the link to a member's page. */
export function ShareButton({ id, user }: Props) {
  const t = useTranslation()
  const { isCopied, shareLink } = useSharing()

  const handlePress = async () => {
    const event = { category: 'user', label: id, property: 'profile' }
    trackEvent({ ...event, name: 'user_profile_share', action: 'share' })
    const title = t('user.share_title', { name: getFullName(user) })
    if (!(await shareLink({ url: getUserLink(user), title })))
      trackEvent({ ...event, name: 'user_profile_share_abort', action: 'abort_share' })
  }
  return (
    <TextButton
      variant="plain"
      label={t(isCopied ? 'download.action_copylink_done' : 'common.share')}
      labelStyle={userLayout.socialItemLbl}
      icon={isCopied ? 'tick' : 'share'}
      iconSize="tiny"
      iconRight={false}
      iconColor={colors.white}
      style={[userLayout.socialItem, styles.item]}
      onPress={handlePress}
    />
  )
}

const styles = StyleSheet.create({ item: { marginRight: 0, gap: units.spacing } })
