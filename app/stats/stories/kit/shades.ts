import { StyleSheet } from 'react-native'
import { gradient } from '../../../ui/theme/gradient'

const fade = (...stops: string[]) => ({
  ...StyleSheet.absoluteFill,
  ...gradient(`linear-gradient(to top, ${stops.join()})`),
})

/** What lies over pictures, so that texts can be read on them. */
export const shades = StyleSheet.create({
  /** Dark at the top and the foot, and clear in the middle. */
  ends: fade(
    'rgba(0,0,0,1)',
    'rgba(0,0,0,0.9)',
    'rgba(0,0,0,0.3)',
    'rgba(0,0,0,0)',
    'rgba(0,0,0,0.3)',
    'rgba(0,0,0,0.9)',
    'rgba(0,0,0,1)',
  ),
  /** Dark towards the foot. */
  foot: fade('rgba(0,0,0,1)', 'rgba(0,0,0,0.5)', 'rgba(0,0,0,0)'),
})
