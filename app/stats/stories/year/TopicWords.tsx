import { compact, uniq } from 'es-toolkit'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { colors } from '../../../core/colors'
import { RadiusValues, units } from '../../../ui/theme/units'
import { Moving } from '../kit/Moving'
import { spring } from '../kit/motion'
import { Text } from '../kit/Text'
import { yearInReviewStyles } from './yearInReviewStyles'

const MAX_TOPICS = 5

/** The topics of a year, each at a random place between the sides. */
export const TopicWords = ({ topics }: { topics: readonly string[] }) => (
  <View style={styles.area}>
    {uniq(compact(topics))
      .slice(0, MAX_TOPICS)
      .map((topic, offset) => (
        <AnimatedWord key={topic} topic={topic} offset={offset} />
      ))}
  </View>
)

function AnimatedWord({ topic, offset }: { topic: string; offset: number }) {
  const [place] = useState(Math.random)
  const fontSize = offset % 2 ? 24 : 32
  // As far from the left as its own width leaves room, so that it never crosses an edge.
  const spot = { left: `${place * 100}%`, transform: [{ translateX: `${-place * 100}%` }] } as const
  return (
    <View style={[styles.spot, spot]}>
      <Moving motion={spring({ scale: 0 }, { stiffness: 230, damping: 10 }, 100 * offset)}>
        <View style={[styles.pill, { height: fontSize + 2 * units.spacing }]}>
          <Text
            numberOfLines={1}
            style={[yearInReviewStyles.contentS, { fontSize, lineHeight: 1.1 * fontSize }]}
          >
            {topic}
          </Text>
        </View>
      </Moving>
    </View>
  )
}

const styles = StyleSheet.create({
  area: {
    width: '100%',
    height: '40%',
    justifyContent: 'space-evenly',
    alignItems: 'flex-start',
    marginBottom: 4 * units.spacing,
    paddingHorizontal: units.spacing,
  },
  spot: { maxWidth: '100%' },
  pill: {
    justifyContent: 'center',
    paddingHorizontal: 3 * units.spacing,
    borderRadius: RadiusValues.PILL,
    backgroundColor: colors.neutralBlack,
  },
})
