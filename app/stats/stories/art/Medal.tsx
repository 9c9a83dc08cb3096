import { range } from 'es-toolkit'
import { StyleSheet, View } from 'react-native'
import { colors } from '../../../core/colors'
import { Circle, Defs, RadialGradient, Stop, Svg } from '../../../ui/vector'

const PETALS = 16

/** The medal around the picture of a hero. */
export const Medal = () => (
  <View aria-hidden style={styles.around}>
    <Svg viewBox="-172 -172 344 344" width="100%" height="100%">
      <Defs>
        <RadialGradient id="medal" cx="0.5" cy="0.35" r="0.65">
          <Stop offset="0" stopColor="#8FE6B1" />
          <Stop offset="1" stopColor={colors.alien} />
        </RadialGradient>
      </Defs>
      {range(PETALS).map((k) => (
        <Circle
          key={k}
          cy={-142}
          r={30}
          transform={`rotate(${((k + 0.5) / PETALS) * 360})`}
          fill={colors.alien}
        />
      ))}
      <Circle r={150} fill="url(#medal)" />
    </Svg>
  </View>
)

const styles = StyleSheet.create({ around: { position: 'absolute', inset: -66 } })
