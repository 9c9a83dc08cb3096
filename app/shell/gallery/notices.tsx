/*
 * Shows banners, form alerts and a dialog, with short and long texts. Three independent states
 * drive the parts that change: a button fills `alerts`, `clearError` shortens `errors`, and the
 * dialog's own button turns `isShown` off. The banners are fixed, and their `onClear` handlers do
 * nothing, so they stay where they are.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import type { AlertMessage } from '../../state/alerts'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import {
  Banner,
  Dialog,
  DialogActions,
  DialogBody,
  DialogHeader,
  FormAlerts,
  TextButton,
} from '../components'
import type { Group } from './group'

const saved: readonly AlertMessage[] = [{ type: 'success', text: 'Your photo was saved.' }]
/**
 * Shared by a banner, an error and the dialog, to show how each lays out a text of several lines.
 */
const long =
  'Die Benachrichtigungseinstellungen konnten nicht gespeichert werden. Bitte überprüfe deine Internetverbindung und versuche es später noch einmal.'

function Notices() {
  // Each press stores a fresh copy of `saved`. React skips an update whose state is the same
  // reference, so passing `saved` itself would make a second press do nothing.
  const [alerts, setAlerts] = useState<readonly AlertMessage[]>([])
  // Errors are removed by position, not by text. Clearing index 0 leaves just `long`, which then
  // has index 0 itself.
  const [errors, setErrors] = useState(['That name is taken.', long])
  // Nothing sets this back to true, so a closed dialog returns only when the group is mounted
  // again.
  const [isShown, setIsShown] = useState(true)
  return (
    <>
      <View>
        <Banner text="A notice" />
        <Banner text="A notice with an icon" icon="notifications" />
        <Banner text="It worked" type="success" onClear={() => {}} />
        <Banner text={long} type="error" icon="close" onClear={() => {}} />
      </View>
      <FormAlerts
        displayInline
        errors={errors}
        clearError={(index) => setErrors(errors.filter((_, i) => i !== index))}
      />
      <View style={styles.screen}>
        <TextButton label="Alert" onPress={() => setAlerts([...saved])} />
        <FormAlerts alerts={alerts} />
      </View>
      {isShown && (
        <Dialog>
          <DialogHeader>Welcome</DialogHeader>
          <DialogBody>
            <Text style={styles.text}>{long}</Text>
          </DialogBody>
          <DialogActions>
            <TextButton label="Close the dialog" onPress={() => setIsShown(false)} />
          </DialogActions>
        </Dialog>
      )}
    </>
  )
}

export const notices: Group = { name: 'Alerts and dialogs', Group: Notices }

const styles = StyleSheet.create({
  screen: {
    alignItems: 'flex-start',
    justifyContent: 'flex-end',
    height: 240,
    padding: units.headerSpacing,
    backgroundColor: colors.alienLight,
    overflow: 'hidden',
  },
  text: { ...font.bodyM, color: colors.textMain },
})
