import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import type { Span } from '../../core/api'
import { useTranslation } from '../../core/texts/translation'
import { isConnected } from '../../state/network'
import type { SpanChoice } from '../../state/stats/userStats'
import { LoadFoot } from '../../ui/loading/LoadFoot'
import { useShownStatus } from '../../ui/loading/useShownStatus'
import { Spinner } from '../../ui/Spinner'
import { Chooser } from './Chooser'

type Props = { choice: SpanChoice; onChange: (span: Span) => void }

/** Shows which span the figures below are of, and whether those of a newly chosen one are loading or have failed. */
export function SpanChooser({ choice: { span, next, hasFailed }, onChange }: Props) {
  const t = useTranslation()
  const isOnline = useSelector(isConnected)
  const options = [
    { value: 'all_time', label: t('stats.overview.all_time') },
    { value: 'last_30_days', label: t('stats.overview.last_30') },
  ] as const
  const waiting = isOnline ? 'loading' : 'offline'
  const status = hasFailed ? 'failed' : next ? waiting : 'complete'
  const shown = useShownStatus(status)
  return (
    <View aria-busy={status === 'loading'} style={styles.box}>
      <View>
        <Chooser options={options} value={span} onChange={onChange} />
        {shown === 'loading' && <Spinner size="small" style={styles.spinner} />}
      </View>
      {(shown === 'failed' || shown === 'offline') && (
        <LoadFoot status={status} onRetry={() => onChange(next ?? span)} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { alignSelf: 'stretch' },
  spinner: { position: 'absolute', right: 0, top: 10 },
})
