import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import type { Paging } from '../../state/loadStatus'
import { Spinner } from '../Spinner'
import { centered } from '../theme/centered'
import { font } from '../theme/typography'
import { units } from '../theme/units'
import { RetryButton } from './RetryButton'
import { useShownStatus } from './useShownStatus'

type Props = Paging & {
  /** Why it failed, where more is known. */
  reason?: string
  /** On a dark ground. */
  darkMode?: boolean
}

/** The foot of a list: shows whether the next page is loading, or has failed. */
export function LoadFoot({ status, onRetry, reason, darkMode = false }: Props) {
  const t = useTranslation()
  const shown = useShownStatus(status)
  if (shown === 'loading')
    return <Spinner size="small" color={darkMode ? colors.white : undefined} style={styles.foot} />
  if (shown !== 'failed' && shown !== 'offline') return null
  return (
    <View style={styles.foot}>
      <Text
        accessibilityRole="alert"
        accessibilityLiveRegion="polite"
        style={[styles.text, darkMode && styles.onDark]}
      >
        {shown === 'failed' ? (reason ?? t('common.load_failed')) : t('common.offline_waiting')}
      </Text>
      {shown === 'failed' && <RetryButton status={status} onRetry={onRetry} darkMode={darkMode} />}
    </View>
  )
}

const styles = StyleSheet.create({
  foot: { ...centered, padding: 2 * units.spacing },
  text: { ...font.bodyM, color: colors.textMain, textAlign: 'center' },
  onDark: { color: colors.white },
})
