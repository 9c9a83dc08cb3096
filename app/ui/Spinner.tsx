import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import { useIsLate } from './useIsLate'

export type SpinnerProps = Pick<ActivityIndicatorProps, 'size' | 'color' | 'style'> & {
  /** Milliseconds until it appears. */
  delay?: number
}

/** Shows that something is loading. It appears after a short delay, so that quick work shows no spinner. */
export function Spinner({
  size = 'large',
  color = colors.black,
  delay = 200,
  style,
}: SpinnerProps) {
  const t = useTranslation()
  const isShown = useIsLate(delay)
  return (
    <ActivityIndicator
      accessibilityLabel={t('common.loading')}
      animating={isShown}
      hidesWhenStopped
      size={size}
      color={color}
      style={style}
    />
  )
}
