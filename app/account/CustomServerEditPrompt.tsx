import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AUTH_OUT, FLUSH, navigate, SETTINGS_CHANGE } from '../core/actions'
import { getApiUrl } from '../core/config'
import { useTranslation } from '../core/texts/translation'
import { connect } from '../state/connect'
import { removeSaved } from '../state/persistence'
import type { SavedKey } from '../state/saved'
import { getSetting } from '../state/settings'
import { TextButton } from '../ui/buttons/TextButton'
import { InputField } from '../ui/fields/InputField'
import { units } from '../ui/theme/units'
import { SettingsSheet, type SheetState } from './SettingsSheet'
import { settingsLayout } from './settingsLayout'

/** Saved data of the old server. The new one uses the same ids for other people and media. */
const oldCopies: readonly SavedKey[] = [
  'auth',
  'blogs',
  'blogDetails',
  'collectionDetails',
  'collections',
  'challengeDetails',
  'challenges',
  'downloads',
  'followingMedia',
  'meetupEvents',
  'meetupEventDetails',
  'myMedia',
  'myMediaApproved',
  'media',
  'popularSearch',
  'popularUsers',
  'users',
]

/** An empty address restores the configured server. */
const isValid = (address: string) =>
  address === '' || (/^https:\/\/[^\s/?#]+\S*$/.test(address) && address !== getApiUrl())

const toAddress = (typed: string) => typed.trim().replace(/\/+$/, '')

type Props = SheetState & {
  customServerUrl: string
  onSignOut: () => void
  onCustomServerUrlUpdate: (address: string) => void
  onAppReset: () => void
  onGetHome: () => void
}

/** Points the app at another back end, in builds that allow it. */
export function CustomServerEditPrompt({ isOpen, onClose, ...form }: Props) {
  const t = useTranslation()
  return (
    <SettingsSheet
      coverScreen
      isShort
      isOpen={isOpen}
      title={t('settings.server.title')}
      onClose={onClose}
    >
      <ServerForm {...form} onClose={onClose} />
    </SettingsSheet>
  )
}

function ServerForm({ customServerUrl, onClose, ...props }: Omit<Props, 'isOpen'>) {
  const t = useTranslation()
  const [typed, setTyped] = useState(customServerUrl)
  const address = toAddress(typed)

  const handleSave = () => {
    // The session is the old server's: the new one must never see it.
    props.onSignOut()
    props.onCustomServerUrlUpdate(address)
    props.onAppReset()
    void removeSaved(oldCopies)
    props.onGetHome()
    onClose()
  }
  return (
    <>
      <Text style={settingsLayout.modalParagraph}>{t('settings.server.info')}</Text>
      <InputField
        optional
        name="serverUrl"
        type="url"
        autoComplete="url"
        textContentType="URL"
        returnKeyType="done"
        label={t('settings.server.field')}
        hint={t('settings.server.current', { url: customServerUrl || (getApiUrl() ?? '') })}
        isInvalid={!isValid(address)}
        value={typed}
        onChange={setTyped}
      />
      <View style={styles.actions}>
        <TextButton
          fullWidth
          variant="black"
          label={t('settings.server.save')}
          disabled={!isValid(address)}
          onPress={handleSave}
        />
        <TextButton fullWidth variant="plain" label={t('common.cancel')} onPress={onClose} />
      </View>
    </>
  )
}

export default connect(
  (state) => ({ customServerUrl: getSetting(state, 'customServerUrl') ?? '' }),
  {
    onSignOut: () => ({ type: AUTH_OUT, noReq: true }) as const,
    onCustomServerUrlUpdate: (address: string) =>
      ({ type: SETTINGS_CHANGE, field: 'customServerUrl', value: address || null }) as const,
    onAppReset: () => ({ type: FLUSH }) as const,
    onGetHome: () => navigate('Home'),
  },
)(CustomServerEditPrompt)

const styles = StyleSheet.create({ actions: { gap: units.spacing, marginTop: units.spacing } })
