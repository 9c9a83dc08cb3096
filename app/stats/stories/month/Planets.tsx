import { StyleSheet, View } from 'react-native'
import { colors } from '../../../core/colors'
import { centered } from '../../../ui/theme/centered'
import { RadiusValues } from '../../../ui/theme/units'
import { doEntryAnimation } from '../kit/doEntryAnimation'
import { Moving } from '../kit/Moving'

/** Planets that swing onto their orbits around the middle of a page. */
export const Planets = () => (
  <View aria-hidden style={styles.sky}>
    {orbits.map(({ size, color, place, planet }, index) => (
      <Moving
        key={size}
        motion={doEntryAnimation({ scale: 0.8 }, 150 * index)}
        style={[styles.orbit, { width: size, height: size }]}
      >
        <View
          style={[styles.planet, place, { width: planet, height: planet, backgroundColor: color }]}
        />
      </Moving>
    ))}
  </View>
)

const orbits = [
  { size: 420, color: colors.sunshine, planet: 12, place: { top: 55, left: 55 } },
  { size: 500, color: colors.papaya, planet: 18, place: { bottom: 64, right: 64 } },
  { size: 620, color: colors.alien, planet: 10, place: { top: 84, right: 84 } },
]

const styles = StyleSheet.create({
  sky: { ...StyleSheet.absoluteFill, ...centered, pointerEvents: 'none' },
  orbit: {
    position: 'absolute',
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.14)',
    borderRadius: RadiusValues.CIRCLE,
  },
  planet: { position: 'absolute', borderRadius: RadiusValues.CIRCLE },
})
