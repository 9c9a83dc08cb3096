import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import { TextButton } from '../ui/buttons/TextButton'
import { units } from '../ui/theme/units'
import { SettingsSheet, type SheetState } from './SettingsSheet'
import { settingsLayout } from './settingsLayout'

type Props = SheetState & { onDelete: (onReject: () => void) => void }

/** Stays open until the service has deleted the account, which ends the session. */
export function DeleteAccountSheet({ onDelete, ...sheet }: Props) {
  const t = useTranslation()
  const [isAsking, setIsAsking] = useState(false)
  const handleDelete = () => {
    setIsAsking(true)
    onDelete(() => setIsAsking(false))
  }
  return (
    <SettingsSheet {...sheet} isHeld={isAsking} isShort title={t('settings.delete_account.title')}>
      <Text style={settingsLayout.modalParagraph}>{t('settings.delete_account.info')}</Text>
      <View style={styles.actions}>
        <TextButton
          fullWidth
          variant="outline"
          labelAdjustFontSizeToFit
          label={t('settings.delete_account.action_confirm')}
          labelStyle={styles.critical}
          style={styles.critical}
          loading={isAsking}
          onPress={handleDelete}
        />
        <TextButton
          fullWidth
          variant="outline"
          label={t('settings.delete_account.action_cancel')}
          // The request can't be cancelled any more.
          disabled={isAsking}
          onPress={sheet.onClose}
        />
      </View>
    </SettingsSheet>
  )
}

const styles = StyleSheet.create({
  actions: { gap: units.spacing, marginTop: 2 * units.spacing },
  critical: { color: colors.critical, borderColor: colors.critical },
})
