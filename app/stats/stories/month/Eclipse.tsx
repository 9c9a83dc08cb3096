import { StyleSheet, View } from 'react-native'
import { colors } from '../../../core/colors'
import { gradient } from '../../../ui/theme/gradient'
import { RadiusValues } from '../../../ui/theme/units'
import { Moving } from '../kit/Moving'
import { fadeIn, spring } from '../kit/motion'

const SIZE = 560

/** The mark of the product as a dark sun, with its planets. */
export const Eclipse = () => (
  <Moving motion={fadeIn()} aria-hidden style={styles.sky}>
    <View style={[styles.corona, corona]} />
    {orbits.map(({ size, color, place, planet }, index) => (
      <Moving
        key={size}
        motion={spring({ scale: 0.8 }, { stiffness: 50, damping: 11 }, 150 * index)}
        style={[styles.orbit, { width: size, height: size }]}
      >
        <View
          style={[styles.planet, place, { width: planet, height: planet, backgroundColor: color }]}
        />
      </Moving>
    ))}
  </Moving>
)

const corona = gradient(
  'radial-gradient(circle closest-side at 50% 50%, #000000 55%, rgba(255, 255, 255, 0.9) 55.6%, rgba(162, 162, 252, 0.7) 58%, rgba(84, 202, 132, 0.25) 72%, rgba(84, 202, 132, 0) 100%)',
)

const orbits = [
  { size: 400, color: colors.sunshine, planet: 12, place: { top: 52, left: 52 } },
  { size: 500, color: colors.papaya, planet: 18, place: { bottom: 64, right: 64 } },
  { size: 620, color: colors.alien, planet: 10, place: { top: 84, right: 84 } },
]

const styles = StyleSheet.create({
  sky: {
    position: 'absolute',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    pointerEvents: 'none',
  },
  corona: { position: 'absolute', width: SIZE, height: SIZE },
  orbit: {
    position: 'absolute',
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.14)',
    borderRadius: RadiusValues.CIRCLE,
  },
  planet: { position: 'absolute', borderRadius: RadiusValues.CIRCLE },
})
