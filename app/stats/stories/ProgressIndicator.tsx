import { range } from 'es-toolkit'
import { StyleSheet, View } from 'react-native'
import { colors } from '../../core/colors'

type Props = {
  currentIdx: number
  totalCount: number
  isPaused: boolean
  timeoutMs: number
  /** Of what is still to come. */
  backgroundColor?: string
}

/** A bar for each page of a story. That of the current one fills while it shows, and is empty during a pause. */
export const ProgressIndicator = ({
  currentIdx,
  totalCount,
  isPaused,
  backgroundColor = colors.neutral900,
}: Props) => (
  <View
    accessible
    role="progressbar"
    aria-valuemin={1}
    aria-valuemax={totalCount}
    aria-valuenow={currentIdx + 1}
    style={styles.row}
  >
    {range(totalCount).map((index) => (
      <View key={index} style={[styles.bar, { backgroundColor }]}>
        {(index < currentIdx || (index === currentIdx && !isPaused)) && (
          <View style={styles.fill} />
        )}
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 4, paddingLeft: 2 },
  bar: { flex: 1, height: 4, borderRadius: 2, overflow: 'hidden' },
  fill: { flex: 1, backgroundColor: colors.white },
})
