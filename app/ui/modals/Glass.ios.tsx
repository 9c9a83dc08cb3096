import { BlurView } from 'expo-blur'
import { getModals } from '../theme/modals'

/** Blurs what lies behind a sheet. */
export const Glass = () => (
  <BlurView tint="dark" intensity={25} style={getModals().modalStyles.glass} />
)
