import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Id } from '../../../core/api'
import { useStoryFrame } from '../frame'
import { AnimatedImageRow } from './AnimatedImageRow'
import { Moving } from './Moving'
import { fadeIn } from './motion'
import { spread } from './rows'

/** Three tilted rows of media that pass each other behind a slide. */
export function TiltedRows({ ids }: { ids: readonly Id[] }) {
  const width = 1.2 * useStoryFrame().width
  const rows = useMemo(() => spread(ids), [ids])
  return (
    <Moving motion={fadeIn()} aria-hidden style={styles.rows}>
      {rows.map((data, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows are always three
        <View key={row} style={[styles.row, { width }]}>
          <AnimatedImageRow data={data} direction={row === 1 ? 'left' : 'right'} />
        </View>
      ))}
    </Moving>
  )
}

const styles = StyleSheet.create({
  rows: { alignItems: 'center' },
  row: { margin: 4, overflow: 'hidden', transform: [{ rotate: '-15deg' }] },
})
