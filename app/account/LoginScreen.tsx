import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { useSelector } from 'react-redux'
import { useTranslation } from '../core/texts/translation'
import { isLandscape } from '../state/window'
import { Header } from '../ui/Header'
import { authLayout } from '../ui/layouts/auth'
import { units } from '../ui/theme/units'
import { useWindow } from '../ui/theme/useWindow'
import LoginForm from './LoginForm'

/** Signs in someone who has an account. */
export default function LoginScreen() {
  const t = useTranslation()
  const { isTablet } = useWindow()
  const isOnSide = useSelector(isLandscape)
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
        <Text accessibilityRole="header" style={styles.title}>
          {t('signin.title')}
        </Text>
        {!isOnSide && <Text style={styles.subtitle}>{t('signin.subtitle')}</Text>}
        <LoginForm isOnSide={isOnSide} />
      </ScrollView>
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
