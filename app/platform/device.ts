import { Dimensions, Platform, StatusBar } from 'react-native'
import { firstInsets } from './firstInsets'
import { phoneMetrics, type WindowMetrics } from './metrics'

if (Platform.OS === 'android' && !firstInsets.value)
  console.warn(
    'platform/device ran before Insets: what stands at the foot lies under the system’s buttons',
  )

const { window, ...metrics } = phoneMetrics({
  ...Dimensions.get('window'),
  os: Platform.OS,
  isPad: Platform.OS === 'ios' && Platform.isPad,
  statusBarHeight: StatusBar.currentHeight,
  insets: firstInsets.value,
})

/** Fixed when the app starts. */
export const device = metrics

/** The window's size when the app started. On phones it stays the same when they are rotated. */
export const getWindow = (): WindowMetrics => window

export const onWindowChange = (_listener: () => void) => () => {}
