import { View } from 'react-native'
import { units } from './theme/units'
import { useIsKeyboardShown } from './useIsKeyboardShown'

/** Keeps the foot of a screen clear of the system's bar. A keyboard covers that bar, so no inset is needed then. */
export const FootInset = () =>
  useIsKeyboardShown(true) ? null : <View style={{ height: units.size.bottomInset }} />
