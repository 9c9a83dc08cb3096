import { Platform, ScrollView, StyleSheet, Text, View } from 'react-native'
import { useSelector } from 'react-redux'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { isLandscape } from '../../state/window'
import { CheckButton } from '../../ui/buttons/CheckButton'
import { TextButton } from '../../ui/buttons/TextButton'
import { PromptText } from '../../ui/modals/PromptText'
import { checkStyles } from '../../ui/theme/checks'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import { useToggle } from '../../ui/toggles/useToggle'
import { PromptSheet } from './PromptSheet'
import { useMobileDataWarning } from './useMobileDataWarning'

const isAndroid = Platform.OS === 'android'
const { bottomInset } = units.size
const HEIGHT = (isAndroid ? 600 : 580) + bottomInset

/** Says that photos and videos cost data, whenever the device changes to a mobile connection. */
export function MobileDataWarning() {
  const t = useTranslation()
  const { shorter } = useWindow()
  const isWide = useSelector(isLandscape)
  const { isOpen, onClose } = useToggle('wifi_warning')
  const { isOptedOut, confirm, toggleOptOut } = useMobileDataWarning()

  const box = isWide
    ? { width: shorter - 20, height: '90%' as const, bottom: 5 }
    : { height: HEIGHT, bottom: bottomInset + 40 }
  return (
    <PromptSheet isOpen={isOpen} onClose={onClose} style={[styles.box, box]}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <PromptText
          icon={isAndroid ? 'md-wifi' : 'ios-wifi'}
          iconSize={86}
          title={t('network.wifi.title')}
          text={t('network.wifi.description')}
        />
        <View>
          <View style={checkStyles.wrap}>
            <CheckButton
              isChecked={isOptedOut}
              size={25}
              label={t('network.wifi.dismiss_forever')}
              onPress={toggleOptOut}
            />
            <View style={checkStyles.labelWrap}>
              {/* Hidden from screen readers, since the checkbox has the same label. */}
              <Text
                aria-hidden
                allowFontScaling={false}
                style={styles.label}
                onPress={toggleOptOut}
              >
                {t('network.wifi.dismiss_forever')}
              </Text>
            </View>
          </View>
          <TextButton
            fullWidth
            variant="black"
            label={t('network.wifi.dismiss')}
            onPress={confirm}
          />
        </View>
      </ScrollView>
    </PromptSheet>
  )
}

const styles = StyleSheet.create({
  box: { minHeight: 0, maxWidth: 560, paddingBottom: units.modalPaddingHorizontal },
  content: { flexGrow: 1, gap: units.cardSpacing },
  label: { ...font.bodyS, color: colors.checkLbl },
})
