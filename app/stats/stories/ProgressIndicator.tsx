import { range } from 'es-toolkit'
import { StyleSheet, View } from 'react-native'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { useStoryFrame } from './frame'
import { Moving } from './kit/Moving'
import type { Motion } from './kit/motion'

type Props = {
  currentIdx: number
  totalCount: number
  isPaused: boolean
  timeoutMs: number
  /** The colour of the part that is still to come. */
  backgroundColor?: string
}

/** A bar for each page of a story. That of the current one fills while it shows, and is empty during a pause. */
export function ProgressIndicator({
  currentIdx,
  totalCount,
  isPaused,
  timeoutMs,
  backgroundColor = colors.neutral900,
}: Props) {
  const t = useTranslation()
  const width = useStoryFrame().width / totalCount
  return (
    <View
      accessible
      role="progressbar"
      aria-label={t('stories.page', { index: currentIdx + 1, total: totalCount })}
      aria-valuemin={1}
      aria-valuemax={totalCount}
      aria-valuenow={currentIdx + 1}
      style={styles.row}
    >
      {range(totalCount).map((index) => (
        <View key={index} style={[styles.bar, { backgroundColor }]}>
          {index < currentIdx && <View style={styles.fill} />}
          {index === currentIdx && !isPaused && (
            <Moving key={totalCount} motion={fill(width, timeoutMs)} style={styles.fill} />
          )}
        </View>
      ))}
    </View>
  )
}

const STEPS = 20

/** Eases in and out. */
const fill = (width: number, duration: number): Motion => ({
  keyframes: range(STEPS + 1).map((step) => {
    const time = step / STEPS
    return { x: (time * time * (3 - 2 * time) - 1) * width }
  }),
  duration,
  isProgress: true,
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 4, paddingLeft: 2 },
  bar: { flex: 1, height: 4, borderRadius: 2, overflow: 'hidden' },
  fill: { flex: 1, backgroundColor: colors.white },
})
