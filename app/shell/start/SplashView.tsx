import { ActivityIndicator, Image, StatusBar, Text, View } from 'react-native'
import splash from '../../assets/images/splash.png'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { splashLayout } from './splashLayout'

type Props = { showLoading?: boolean }

/** What people see until the configuration of the service has loaded. */
export function SplashView({ showLoading = false }: Props) {
  const t = useTranslation()
  return (
    <View style={splashLayout.container}>
      <StatusBar translucent barStyle="light-content" backgroundColor={colors.hardlyVisible} />
      <Image
        accessibilityLabel="Ombrix"
        source={splash}
        style={splashLayout.backgroundImage}
        resizeMode="contain"
      />
      {showLoading && (
        <View accessibilityLiveRegion="polite" style={splashLayout.loadingSpinner}>
          <ActivityIndicator aria-hidden color={colors.neutralWhite} style={splashLayout.spinner} />
          <Text style={splashLayout.loadingMsg}>{t('common.loading')}</Text>
        </View>
      )}
    </View>
  )
}
