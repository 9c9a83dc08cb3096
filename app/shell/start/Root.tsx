import { lazy, Suspense, useEffect, useState } from 'react'
import { Appearance } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { trackEvent } from '../../core/analytics/track'
import { configStream, waitForConfig } from '../../core/config'
import { pingWhileOffline } from '../../core/requests/ping'
import { Insets } from '../../platform/Insets'
import { useTypeface } from '../../ui/theme/fonts'
import { Listeners } from '../listeners/Listeners'
import { Navigator } from '../navigation/Navigator'
import { GestureRoot } from './GestureRoot'
import { SplashView } from './SplashView'
import type * as start from './start'
import { useIsLate } from './useIsLate'

/** The gallery of our components, on a page of its own. Only builds for development and tests have it. */
const Gallery =
  __DEV__ || process.env.EXPO_PUBLIC_GALLERY === '1'
    ? lazy(() => import('../gallery/Gallery'))
    : undefined

type Props = Pick<typeof start, 'store' | 'restored'>

/** The app: a splash until the service's configuration has loaded, then the navigator. */
export function Root({ store, restored }: Props) {
  const [config, setConfig] = useState(configStream.value)
  // Texts render at once, and again when their typeface has loaded.
  useTypeface()

  useEffect(() => {
    waitForConfig().then(setConfig)
  }, [])
  useEffect(() => (config ? pingWhileOffline(store, config) : undefined), [store, config])
  useEffect(reportAppearance, [])

  const app = config ? <Navigator restored={restored} /> : <FirstSplash />
  return (
    <GestureRoot>
      {/* Without `initialMetrics` it draws nothing until it has measured: `platform/device` counts on that. */}
      <SafeAreaProvider>
        <Insets>
          <Provider store={store}>
            {Gallery && globalThis.location?.pathname === '/gallery' ? (
              <Suspense>
                <Gallery />
              </Suspense>
            ) : (
              app
            )}
            <Listeners />
          </Provider>
        </Insets>
      </SafeAreaProvider>
    </GestureRoot>
  )
}

const FirstSplash = () => <SplashView showLoading={useIsLate()} />

function reportAppearance() {
  const action = Appearance.getColorScheme() === 'dark' ? 'appearance_dark' : 'appearance_light'
  trackEvent({ name: `launch_${action}`, category: 'launch', action })
}
