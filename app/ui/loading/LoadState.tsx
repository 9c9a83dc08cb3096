import { createContext, type ReactNode, useContext, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import type { Paging } from '../../state/loadStatus'
import { Spinner } from '../Spinner'
import { centered } from '../theme/centered'
import { EmptyState } from './EmptyState'
import { RetryButton } from './RetryButton'
import { useShownStatus } from './useShownStatus'

type Props = Paging & {
  /** Shown when everything has loaded, and the list is empty. */
  empty?: ReactNode
  /** Why it failed, where more is known. */
  reason?: string
  /** On a dark ground. */
  darkMode?: boolean
}

/** How much of a list's foot is hidden until the list is scrolled, in points. */
export const HiddenFoot = createContext(0)

/** In place of a record or a list, as long as there is nothing of it to show. */
export function LoadState(props: Props) {
  const maxHeight = useContext(HiddenFoot)
  if (maxHeight === 0) return <State {...props} />
  return (
    <View style={styles.room}>
      <State {...props} />
      <View style={[styles.hidden, { maxHeight }]} />
    </View>
  )
}

function State({ status, onRetry, onTrigger, empty, reason, darkMode }: Props) {
  const t = useTranslation()
  const shown = useShownStatus(status)
  // This person has hidden everything on the pages that have loaded, so the next page is requested.
  useEffect(() => {
    if (status === 'ready') onTrigger?.()
  }, [status, onTrigger])

  switch (shown) {
    case 'loading':
    case 'ready':
      return <Spinner color={darkMode ? colors.white : undefined} style={styles.spinner} />
    case 'offline':
      return <EmptyState alert icon="offline" text={t('common.offline')} darkMode={darkMode} />
    case 'failed':
      return (
        <EmptyState
          alert
          icon="failed"
          text={reason ?? t('common.load_failed')}
          darkMode={darkMode}
        >
          <RetryButton status={status} onRetry={onRetry} darkMode={darkMode} />
        </EmptyState>
      )
    case 'complete':
      return empty
    case 'idle':
      return null
  }
}

const styles = StyleSheet.create({
  room: { flexGrow: 1 },
  /**
   * Takes only what is left, but before the state grows. With a fixed height, the state could be scrolled out of sight in
   * a low window.
   */
  hidden: { flexGrow: 1000 },
  spinner: { ...centered, flexGrow: 1, minHeight: 200 },
})
