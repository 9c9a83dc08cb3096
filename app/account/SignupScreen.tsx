import { useState } from 'react'
import { ScrollView, StatusBar, StyleSheet, Text, View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { navigate } from '../core/actions'
import { colors } from '../core/colors'
import { useIsFocused } from '../core/navigation/focus'
import type { ScreenProps } from '../core/navigation/screen'
import { useTranslation } from '../core/texts/translation'
import { useSecondTap } from '../platform/secondTap'
import { isLandscape } from '../state/window'
import { Button } from '../ui/buttons/Button'
import { IconButton } from '../ui/buttons/IconButton'
import { TextButton } from '../ui/buttons/TextButton'
import { Icon } from '../ui/Icon'
import { MINIMUM_FONT_SCALE } from '../ui/theme/typography'
import { units } from '../ui/theme/units'
import { useToggle } from '../ui/toggles/useToggle'
import { AuthAlerts } from './AuthAlerts'
import { authLayout } from './authLayout'
import { ProviderButtons } from './providers/ProviderButtons'
import { TermsSheet } from './providers/TermsSheet'
import type { ProviderName } from './providers/useProviders'
import SignupWall from './SignupWall'

const providers: readonly ProviderName[] = ['facebook', 'google', 'apple']

/** Where visitors join: the ways to do so, before a wall of photographs. */
export default function SignupScreen({ route }: ScreenProps) {
  const t = useTranslation()
  const dispatch = useDispatch()
  const isFocused = useIsFocused()
  const { isOpen: isPrompted } = useToggle('likeCTA')
  const isSecondTap = useSecondTap(!isPrompted)
  const isOnSide = useSelector(isLandscape)
  const [canSkip, setCanSkip] = useState(route.params?.['showSkip'] === true)
  /** The provider for which `TermsSheet` is open. */
  const [asked, setAsked] = useState<ProviderName>()
  const [isAgreed, setIsAgreed] = useState(false)

  const handleSkip = () => {
    dispatch(navigate('Home'))
    setCanSkip(false)
  }
  const half = isOnSide && styles.half

  return (
    // The prompt's "Join for free" lies over the link to the sign-in, which a double tap must not open.
    <View style={styles.screen} onStartShouldSetResponderCapture={isSecondTap}>
      {isFocused && (
        <StatusBar
          translucent
          barStyle="light-content"
          backgroundColor={colors.hardlyVisible}
          showHideTransition="slide"
        />
      )}
      <SignupWall />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.top}>
          {canSkip && (
            <TextButton
              variant="white"
              size="small"
              label={t('signup.skip')}
              onPress={handleSkip}
            />
          )}
          {!canSkip && !isOnSide && (
            <IconButton
              name="settings"
              label={t('navigation.settings')}
              color={colors.barelyThere}
              onPress={() => dispatch(navigate('Settings'))}
              style={[authLayout.settings, styles.settings]}
            />
          )}
        </View>
        <View style={[styles.column, isOnSide && styles.wide]}>
          <View style={isOnSide ? authLayout.logoLandscape : styles.brand}>
            <Icon name="ombrix" size={100} color={colors.white} />
            {isOnSide ? (
              <Text
                accessibilityRole="header"
                style={[styles.title, authLayout.titleWrapLandscape]}
              >
                {t('signup.title')}
              </Text>
            ) : (
              <Text
                accessibilityRole="header"
                numberOfLines={2}
                adjustsFontSizeToFit
                minimumFontScale={MINIMUM_FONT_SCALE}
                style={[styles.title, styles.central]}
              >
                {t('signup.title').replace('\n', ' ')}
              </Text>
            )}
          </View>
          <View style={[styles.ways, isOnSide && styles.rows]}>
            <TextButton
              fullWidth
              variant="black"
              icon="mail"
              iconRight={false}
              iconStyle={authLayout.buttonIcon}
              label={t('signup.email')}
              labelAdjustFontSizeToFit={isOnSide}
              onPress={() => dispatch(navigate('SignupEmail'))}
              wrapStyle={half}
              style={authLayout.buttonEmail}
            />
            <ProviderButtons wrapStyle={half} onAsk={setAsked} />
          </View>
          <Button
            accessibilityRole="link"
            onPress={() => dispatch(navigate('Login'))}
            style={authLayout.linkButtonWrap}
          >
            <Text style={authLayout.buttonAsLink}>
              {t('signup.existing_user')}{' '}
              <Text style={authLayout.buttonAsLinkHighlight}>
                {t('signup.existing_user_action')}
              </Text>
            </Text>
          </Button>
        </View>
      </ScrollView>
      {providers.map((provider) => (
        <TermsSheet
          key={provider}
          provider={provider}
          isOpen={asked === provider}
          // A sheet calls `onClose` only after it has moved out, when the next one may already be open.
          onClose={() => setAsked((now) => (now === provider ? undefined : now))}
          isAgreed={isAgreed}
          onToggle={() => setIsAgreed(!isAgreed)}
        />
      ))}
      <AuthAlerts />
    </View>
  )
}

const { spacing } = units

const styles = StyleSheet.create({
  screen: { flex: 1, ...authLayout.bg },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    paddingTop: units.size.statusBar + spacing,
    paddingHorizontal: 3 * spacing,
    paddingBottom: 4 * spacing,
  },
  /** Keeps the rest at the foot of the screen. */
  top: { flex: 1, flexDirection: 'row', alignItems: 'flex-start', width: '100%' },
  settings: { marginLeft: 'auto', backgroundColor: colors.hardlyVisible },
  column: { width: '100%', maxWidth: 440 },
  wide: { maxWidth: '80%' },
  brand: { alignItems: 'center', gap: spacing },
  title: { ...authLayout.title, width: 'auto' },
  central: { textAlign: 'center' },
  ways: { gap: 1.5 * spacing, marginTop: 3 * spacing },
  rows: { flexDirection: 'row', flexWrap: 'wrap' },
  half: { flexGrow: 1, flexBasis: '45%', width: 'auto' },
})
