import { useEffect, useState } from 'react'
import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'

const DELAY = 200

/** Shows that something is loading. It appears after a short delay, so that quick work shows no spinner. */
export function Spinner({
  size = 'large',
  color = colors.black,
  style,
}: Pick<ActivityIndicatorProps, 'size' | 'color' | 'style'>) {
  const t = useTranslation()
  const [isShown, setIsShown] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsShown(true), DELAY)
    return () => clearTimeout(timer)
  }, [])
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
