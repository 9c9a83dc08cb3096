/*
 * Shows the providers' buttons and opens the terms sheet that belongs to the one pressed. A
 * button's preflight stores its provider, and the sheet with the same provider opens. The
 * agreement is a single value, so ticking it in one sheet ticks it in the other two.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TermsSheet } from '../../account/providers/TermsSheet'
import type { ProviderName } from '../../account/providers/useProviders'
import { colors } from '../../core/colors'
import { units } from '../../ui/theme/units'
import { AppleButton, FacebookButton, GoogleButton } from '../components'
import type { Group } from './group'

/** The providers' buttons, which browsers leave out. Here, a press on them signs nobody in. */
function Joining() {
  // undefined means that no sheet is open, and a single value keeps two from being open at once. A
  // sheet clears it only while it is still its own: if 'google' has been asked for by the time the
  // facebook sheet reports its closing, 'google' stays.
  const [asked, setAsked] = useState<ProviderName>()
  const [isAgreed, setIsAgreed] = useState(false)
  const ask = (provider: ProviderName) => ({
    fullWidth: true,
    preflight: () => setAsked(provider),
  })
  return (
    <View style={styles.screen}>
      <FacebookButton {...ask('facebook')} />
      <GoogleButton {...ask('google')} />
      <AppleButton {...ask('apple')} variant="white" />
      <FacebookButton fullWidth disabled label="Facebook, disabled" />
      {(['facebook', 'google', 'apple'] as const).map((provider) => (
        <TermsSheet
          key={provider}
          provider={provider}
          isOpen={asked === provider}
          onClose={() => setAsked((now) => (now === provider ? undefined : now))}
          isAgreed={isAgreed}
          onToggle={() => setIsAgreed(!isAgreed)}
        />
      ))}
    </View>
  )
}

export const joining: Group = { name: 'Joining with a provider', Group: Joining }

const styles = StyleSheet.create({
  screen: {
    height: 560,
    maxWidth: 390,
    gap: units.spacing,
    padding: 2 * units.spacing,
    backgroundColor: colors.black,
  },
})
