import { ScrollView, StyleSheet, Text } from 'react-native'
import { colors } from '../core/colors'
import { hexToAlpha } from '../core/hex'
import { useBackPress } from '../core/navigation/focus'
import { useTranslation } from '../core/texts/translation'
import { TextButton } from '../ui/buttons/TextButton'
import { Dialog, DialogActions, DialogBody, DialogHeader } from '../ui/Dialog'
import { SheetLayer } from '../ui/modals/SheetLayer'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'

/** Greets a new member. */
export function WelcomeDialog({ onClose }: { onClose: () => void }) {
  const t = useTranslation()
  const title = t('home.welcome.title')
  useBackPress(onClose)
  return (
    <SheetLayer isModal label={title} onBack={onClose}>
      <ScrollView style={styles.shade}>
        <Dialog style={styles.dialog}>
          <DialogHeader>{title}</DialogHeader>
          <DialogBody>
            <Text style={styles.text}>{t('home.welcome.info_p1')}</Text>
            <Text style={styles.text}>{t('home.welcome.info_p2')}</Text>
            <Text style={styles.text}>{t('home.welcome.info_p3')}</Text>
          </DialogBody>
          <DialogActions>
            <TextButton variant="primary" label={t('home.welcome.action')} onPress={onClose} />
          </DialogActions>
        </Dialog>
      </ScrollView>
    </SheetLayer>
  )
}

const styles = StyleSheet.create({
  shade: {
    ...StyleSheet.absoluteFill,
    backgroundColor: hexToAlpha(colors.neutralBlack, 0.75),
  },
  dialog: { marginTop: 120, marginBottom: 2 * units.spacing },
  text: { ...font.bodyM, color: colors.textMain, marginBottom: units.spacing },
})
