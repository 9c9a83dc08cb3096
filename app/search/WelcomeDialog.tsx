import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../core/colors'
import { hexToAlpha } from '../core/hex'
import { useTranslation } from '../core/texts/translation'
import { TextButton } from '../ui/buttons/TextButton'
import { Dialog, DialogActions, DialogBody, DialogHeader } from '../ui/Dialog'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'

/** Greets a new member. */
export function WelcomeDialog({ onClose }: { onClose: () => void }) {
  const t = useTranslation()
  return (
    <View style={styles.shade}>
      <Dialog style={styles.dialog}>
        <DialogHeader>{t('home.welcome.title')}</DialogHeader>
        <DialogBody>
          <Text style={styles.text}>{t('home.welcome.info_p1')}</Text>
          <Text style={styles.text}>{t('home.welcome.info_p2')}</Text>
          <Text style={styles.text}>{t('home.welcome.info_p3')}</Text>
        </DialogBody>
        <DialogActions>
          <TextButton variant="primary" label={t('home.welcome.action')} onPress={onClose} />
        </DialogActions>
      </Dialog>
    </View>
  )
}

const styles = StyleSheet.create({
  shade: {
    ...StyleSheet.absoluteFill,
    zIndex: 5,
    backgroundColor: hexToAlpha(colors.neutralBlack, 0.75),
  },
  dialog: { marginTop: 120 },
  text: { ...font.bodyM, color: colors.textMain, marginBottom: units.spacing },
})
