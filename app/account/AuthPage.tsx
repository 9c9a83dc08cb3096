import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { useSelector } from 'react-redux'
import { isLandscape } from '../state/window'
import { Header } from '../ui/Header'
import { MINIMUM_FONT_SCALE } from '../ui/theme/typography'
import { units } from '../ui/theme/units'
import { useWindow } from '../ui/theme/useWindow'
import { usePageTitle } from '../ui/usePageTitle'
import { AuthAlerts } from './AuthAlerts'
import { authLayout } from './authLayout'

type Props = {
  title: string
  subtitle?: string
  /** Also shows a refusal that came before this page was opened. */
  remembersRefusal?: boolean
  children: ReactNode
}

/** The frame of the forms for signing in and up. */
export function AuthPage({ title, subtitle, remembersRefusal, children }: Props) {
  usePageTitle(title)
  const { isTablet } = useWindow()
  const isOnSide = useSelector(isLandscape)
  const fitting = {
    numberOfLines: 2,
    adjustsFontSizeToFit: true,
    minimumFontScale: MINIMUM_FONT_SCALE,
  }
  return (
    <View style={styles.screen}>
      <Header clear dark matchStatusBar />
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[
          styles.content,
          isTablet && styles.central,
          isOnSide && styles.wide,
        ]}
      >
        <Text accessibilityRole="header" {...fitting} style={styles.title}>
          {title}
        </Text>
        {subtitle && (
          <Text {...fitting} style={styles.subtitle}>
            {subtitle}
          </Text>
        )}
        {children}
      </ScrollView>
      <AuthAlerts remembers={remembersRefusal} />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, ...authLayout.bg },
  content: {
    flexGrow: 1,
    alignSelf: 'center',
    width: '100%',
    maxWidth: 440,
    paddingHorizontal: 3 * units.spacing,
    paddingBottom: units.size.navClearanceBottom,
  },
  central: { justifyContent: 'center' },
  wide: { maxWidth: '80%' },
  title: { ...authLayout.title, ...authLayout.titleLrg, textAlign: 'center' },
  subtitle: { ...authLayout.infoText, textAlign: 'center' },
})
