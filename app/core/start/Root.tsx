import { useFonts } from 'expo-font'
import { useEffect, useState } from 'react'
import { Appearance } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { fonts } from '../../ui/theme/fonts'
import { trackEvent } from '../analytics/track'
import { configStream, waitForConfig } from '../config'
import { Listeners } from '../listeners/Listeners'
import { Navigator } from '../navigation/Navigator'
import { pingWhileOffline } from '../ping'
import { SplashView } from './SplashView'
import { restored, store } from './start'

/** The app: a splash until the service has told its configuration, then the navigator. */
export function Root() {
  const [config, setConfig] = useState(configStream.value)
  // Texts are drawn at once, and once more when their typeface is there.
  useFonts(fonts)

  useEffect(() => {
    waitForConfig().then(setConfig)
  }, [])
  useEffect(() => (config ? pingWhileOffline(store, config) : undefined), [config])
  useEffect(reportAppearance, [])

  return (
    <GestureHandlerRootView>
      <SafeAreaProvider>
        <Provider store={store}>
          {config ? <Navigator restored={restored} /> : <SplashView />}
          <Listeners />
        </Provider>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  )
}

function reportAppearance() {
  const action = Appearance.getColorScheme() === 'dark' ? 'appearance_dark' : 'appearance_light'
  trackEvent({ name: `launch_${action}`, category: 'launch', action })
}
