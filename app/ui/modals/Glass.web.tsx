import { View } from 'react-native'
import { getModals } from '../theme/modals'
import type * as phone from './Glass'

/** Darkens only: to blur a whole page while a sheet moves is too much for most phones' browsers. */
export const Glass: typeof phone.Glass = () => <View style={getModals().modalStyles.glass} />
