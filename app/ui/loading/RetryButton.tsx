import { delay } from 'es-toolkit'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { useTranslation } from '../../core/texts/translation'
import type { LoadStatus } from '../../state/loadStatus'
import { TextButton } from '../buttons/TextButton'
import { units } from '../theme/units'

/** The least busy time, in milliseconds: the press must be noticed even if the request fails again at once. */
const MIN_BUSY_TIME = 500

type Props = { status: LoadStatus; onRetry: () => void; darkMode?: boolean }

/** Repeats a failed request, and is busy until the answer comes. */
export function RetryButton({ status, onRetry, darkMode = false }: Props) {
  const t = useTranslation()
  const [isPressed, setIsPressed] = useState(false)
  const handlePress = async () => {
    setIsPressed(true)
    onRetry()
    await delay(MIN_BUSY_TIME)
    setIsPressed(false)
  }
  return (
    <TextButton
      variant={darkMode ? 'white' : 'outline'}
      size="small"
      label={t('navigation.try_again')}
      wrapStyle={styles.button}
      loading={isPressed || status === 'loading'}
      onPress={handlePress}
    />
  )
}

const styles = StyleSheet.create({ button: { marginTop: 2 * units.spacing } })
