import { View } from 'react-native'
import { getModals } from '../theme/modals'

/** Darkens what lies behind a sheet. */
export const Glass = () => <View style={getModals().modalStyles.backdropContent} />
