import { Platform, ScrollView, StyleSheet, View } from 'react-native'
import { useTranslation } from '../../core/texts/translation'
import { TextButton } from '../../ui/buttons/TextButton'
import { PromptText } from '../../ui/modals/PromptText'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import { PromptSheet } from './PromptSheet'

const isAndroid = Platform.OS === 'android'
const HEIGHT = (isAndroid ? 440 : 390) + units.size.bottomInset

type Props = { isOpen: boolean; isLandscape: boolean; onAccept: () => void; onClose: () => void }

/** Asks in the app's own words, before the system asks once and for all. */
export function PushNotificationPrompt({ isOpen, isLandscape, onAccept, onClose }: Props) {
  const t = useTranslation()
  const { width, height } = useWindow()
  const box = {
    width: Math.min(375, width * 0.91),
    minHeight: 0,
    height: Math.min(height * 0.9, HEIGHT) - (isLandscape ? 50 : 0),
    bottom: isLandscape ? 10 : (height - HEIGHT) / 2,
    paddingBottom: units.modalPaddingHorizontal,
  }
  return (
    <PromptSheet isOpen={isOpen} onClose={onClose} style={box}>
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
        <PromptText
          icon={isLandscape ? undefined : 'notifications'}
          title={t('user.notification_cta.title')}
          text={t('user.notification_cta.info')}
        />
        <View style={styles.buttons}>
          <TextButton
            fullWidth
            variant="black"
            label={t('user.notification_cta.action')}
            onPress={onAccept}
          />
          <TextButton
            fullWidth
            label={t(`user.notification_cta.${isAndroid ? 'dismiss_android' : 'dismiss_ios'}`)}
            onPress={onClose}
          />
        </View>
      </ScrollView>
    </PromptSheet>
  )
}

const styles = StyleSheet.create({
  /** Scrolls with large letters. */
  content: { flexGrow: 1 },
  buttons: { gap: units.spacing },
})
