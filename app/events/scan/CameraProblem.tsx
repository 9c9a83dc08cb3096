/*
 * Explains why the camera can't be used and offers one button as the way out. `access` and
 * `canAskAgain` separate three cases: no camera, a permission that can be requested again, and one
 * that only the settings can change. The texts and the button's action derive from these two
 * values.
 */
import { Linking, ScrollView, StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { type CameraAccess, canAskAgain } from '../../platform/QrCamera'
import { TextButton } from '../../ui/buttons/TextButton'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'

/**
 * `onRetry` is left uncalled when the button leads to the settings.
 */
type Props = { access: CameraAccess; onRetry: () => void }

/** Why nothing can be scanned, and what helps. */
export function CameraProblem({ access, onRetry }: Props) {
  const t = useTranslation()
  // Any other value of `access` is presented as a problem of permission.
  const isMissing = access === 'missing'
  // The missing camera comes first, because advice on permissions wouldn't help there.
  const getHelp = () => {
    if (isMissing) return t('discovery.meetups.hosting.camera.subtitle')
    if (canAskAgain) return t('discovery.meetups.hosting.permissions.browser')
    return t('discovery.meetups.hosting.permissions.subtitle')
  }
  // Chooses both label and action, so they can't disagree.
  const canRetry = isMissing || canAskAgain
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <View accessibilityRole="alert" style={styles.words}>
        <Text accessibilityRole="header" style={styles.title}>
          {isMissing
            ? t('discovery.meetups.hosting.camera.title')
            : t('discovery.meetups.hosting.permissions.title')}
        </Text>
        <Text style={styles.text}>{getHelp()}</Text>
      </View>
      <TextButton
        fullWidth
        variant="primary"
        label={
          canRetry ? t('navigation.try_again') : t('discovery.meetups.hosting.permissions.cta')
        }
        onPress={canRetry ? onRetry : () => void Linking.openSettings()}
      />
    </ScrollView>
  )
}

const { spacing } = units

/**
 * Both `flexGrow` values let short content fill the height, with the words centred and the button
 * at the foot; longer content scrolls.
 */
const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    paddingHorizontal: 4 * spacing,
    paddingTop: units.size.header,
    paddingBottom: units.size.bottomInset + 4 * spacing,
  },
  words: { flexGrow: 1, justifyContent: 'center', gap: 2 * spacing },
  title: { ...font.headlineH3, color: colors.white, textAlign: 'center' },
  text: { ...font.bodyM, color: colors.neutral600, textAlign: 'center' },
})
