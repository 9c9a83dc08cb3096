import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import { TextButton } from '../ui/buttons/TextButton'
import { ModalView } from '../ui/modals/ModalView'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'

type Props = { isOpen: boolean; onClose: () => void; onLeave: () => void }

/** Asks before everything that is uploaded is given up. */
export function LeaveSheet({ isOpen, onClose, onLeave }: Props) {
  const t = useTranslation()
  return (
    <ModalView coverScreen isOpen={isOpen} onClose={onClose} style={styles.sheet}>
      <View style={styles.texts}>
        <Text accessibilityRole="header" style={styles.title}>
          {t('upload.cancel_upload.title')}
        </Text>
        <Text style={styles.text}>{t('upload.cancel_upload.message')}</Text>
      </View>
      <TextButton
        fullWidth
        variant="black"
        label={t('upload.cancel_upload.dismiss')}
        onPress={onClose}
      />
      <TextButton
        fullWidth
        variant="outline"
        label={t('upload.cancel_upload.action')}
        labelStyle={styles.critical}
        onPress={onLeave}
      />
    </ModalView>
  )
}

const styles = StyleSheet.create({
  sheet: {
    gap: units.spacing,
    maxWidth: 560,
    justifyContent: 'flex-start',
    height: 'auto',
    minHeight: 0,
    marginBottom: 20,
    paddingBottom: units.modalPaddingHorizontal + units.size.bottomInset,
  },
  texts: { gap: units.spacing, marginBottom: 2 * units.spacing },
  title: { ...font.headlineH4, color: colors.titleBlack2 },
  text: { ...font.bodyM, color: colors.textMain },
  critical: { color: colors.critical },
})
