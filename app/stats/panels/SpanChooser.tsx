import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import type { Span } from '../../core/api'
import { useTranslation } from '../../core/texts/translation'
import { isConnected } from '../../state/network'
import type { SpanChoice } from '../../state/stats/userStats'
import { LoadFoot } from '../../ui/loading/LoadFoot'
import { Spinner } from '../../ui/Spinner'
import { Chooser } from './Chooser'

type Props = { choice: SpanChoice; onChange: (span: Span) => void }

/** Names the span whose figures stand below it, and tells how it stands with the one that was asked for. */
export function SpanChooser({ choice: { span, next, hasFailed }, onChange }: Props) {
  const t = useTranslation()
  const isOnline = useSelector(isConnected)
  const options = [
    { value: 'all_time', label: t('stats.overview.all_time') },
    { value: 'last_30_days', label: t('stats.overview.last_30') },
  ] as const
  const isWaiting = next !== undefined && !hasFailed
  return (
    <View aria-busy={isWaiting} style={styles.box}>
      <View>
        <Chooser options={options} value={span} onChange={onChange} />
        {isWaiting && isOnline && <Spinner size="small" style={styles.spinner} />}
      </View>
      {(hasFailed || (isWaiting && !isOnline)) && (
        <LoadFoot
          status={hasFailed ? 'failed' : 'offline'}
          onRetry={() => onChange(next ?? span)}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { alignSelf: 'stretch' },
  spinner: { position: 'absolute', right: 0, top: 10 },
})
