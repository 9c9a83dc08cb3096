import { Linking } from 'react-native'
import { useTranslation } from '../core/texts/translation'
import { connectPushNotifRequest, type PushNotifRequest } from '../state/connectPushNotifRequest'
import { Icon } from '../ui/Icon'
import { OptionListItem } from '../ui/OptionList'
import { units } from '../ui/theme/units'
import { settingsLayout } from './settingsLayout'

/** Lets the app ask once more to send push messages. After two requests, it opens the phone's settings instead. */
export function PushNotificationsItem({
  shownCount,
  onPushNotifRequestShown,
  onPushNotifRequestDate,
}: Pick<PushNotifRequest, 'shownCount' | 'onPushNotifRequestShown' | 'onPushNotifRequestDate'>) {
  const t = useTranslation()
  const isSettled = shownCount >= 2
  const handlePress = () => {
    if (isSettled) return void Linking.openSettings()
    onPushNotifRequestShown(null)
    onPushNotifRequestDate(null)
  }
  return (
    <OptionListItem
      title={t('settings.profile_edit.notifications_title')}
      subtitle={t(
        isSettled ? 'common.open_settings' : 'settings.profile_edit.notifications_subtitle_alt',
      )}
      after={
        <Icon name="chevronRight" size={units.size.icon.tiny} style={settingsLayout.chevron} />
      }
      onPress={handlePress}
    />
  )
}

export default connectPushNotifRequest(PushNotificationsItem)
