import { delay } from 'es-toolkit'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { useTranslation } from '../core/texts/translation'
import { EmptyGrid } from '../media/grid/EmptyGrid'
import { TextButton } from '../ui/buttons/TextButton'
import type { IconName } from '../ui/Icon'
import { units } from '../ui/theme/units'

type Props = { icon: IconName; text: string; onRetry: () => void }

/** A feed without media: nothing may have come yet, or the service may have failed. */
export function EmptyFeed({ icon, text, onRetry }: Props) {
  const t = useTranslation()
  const [isAsking, setIsAsking] = useState(false)
  /** A list that failed says nothing while it is asked for again. */
  const handlePress = async () => {
    setIsAsking(true)
    onRetry()
    await delay(1000)
    setIsAsking(false)
  }
  return (
    <EmptyGrid icon={icon} text={text}>
      <TextButton
        variant="outline"
        label={t('navigation.try_again')}
        wrapStyle={styles.button}
        loading={isAsking}
        onPress={handlePress}
      />
    </EmptyGrid>
  )
}

const styles = StyleSheet.create({ button: { marginTop: 3 * units.spacing } })
