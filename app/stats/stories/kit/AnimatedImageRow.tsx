import { range } from 'es-toolkit'
import { StyleSheet, View } from 'react-native'
import type { Id } from '../../../core/api'
import { units } from '../../../ui/theme/units'
import { useStoryFrame } from '../frame'
import MediaCard from './MediaCard'
import { Moving } from './Moving'

const MARGIN = 4
/** Points a second. */
const SPEED = 25

type Props = {
  /** Ids without a medium, such as "-1", stand for empty cards. */
  data?: readonly Id[]
  /** With "right", new cards come in from the right, and the row moves to the left. */
  direction?: 'right' | 'left'
  itemWidth?: number
  itemHeight?: number
  isAnimated?: boolean
}

/** A marquee of media: a row that passes by without end. */
export function AnimatedImageRow({
  data = [],
  direction = 'right',
  itemWidth = 169,
  itemHeight = 236,
  isAnimated = true,
}: Props) {
  const { width } = useStoryFrame()
  if (data.length === 0) return null

  const length = data.length * (itemWidth + 2 * MARGIN)
  // The animation restarts when the first copy has moved out. Until then, the others must fill the width.
  const copies = isAnimated ? 1 + Math.max(1, Math.ceil((1.2 * width) / length)) : 1
  const cards = range(copies).map((copy) =>
    data.map((id) => (
      <View key={`${copy} ${id}`} style={[styles.card, { width: itemWidth, height: itemHeight }]}>
        <MediaCard id={id} width={itemWidth} height={itemHeight} />
      </View>
    )),
  )
  if (!isAnimated) return <View style={[styles.row, styles.still]}>{cards}</View>

  const pass = [{ x: 0 }, { x: -length }]
  const keyframes = direction === 'right' ? pass : pass.toReversed()
  return (
    <Moving
      key={`${direction} ${itemWidth} ${data.join()}`}
      motion={{ keyframes, duration: (length / SPEED) * 1000, isEndless: true }}
      style={styles.row}
    >
      {cards}
    </Moving>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'flex-start', pointerEvents: 'none' },
  still: { minWidth: '100%', justifyContent: 'center' },
  card: {
    margin: MARGIN,
    borderRadius: 2 * units.borderRadiusSmall,
    backgroundColor: '#2E2E2E',
    overflow: 'hidden',
  },
})
