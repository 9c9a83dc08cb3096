import type { StyleProp, ViewStyle } from 'react-native'
import { useTranslation } from '../core/translation'
import { playHaptic } from '../platform/haptics'
import { Button } from '../ui/buttons/Button'
import { Icon } from '../ui/Icon'
import { iconColor, iconSize, likedColor } from './mediaStyles'

type Props = {
  liked: boolean
  onPress: () => void
  color?: string
  size?: number
  style?: StyleProp<ViewStyle>
}

export function LikeButton({ liked, onPress, color = iconColor, size = iconSize, style }: Props) {
  const t = useTranslation()
  const handlePress = () => {
    playHaptic(liked ? 'selection' : 'impactHeavy')
    onPress()
  }
  return (
    <Button
      accessibilityLabel={t('media.like')}
      aria-pressed={liked}
      hitSlop={8}
      onPress={handlePress}
      style={style}
    >
      <Icon name={liked ? 'heartFilled' : 'heart'} size={size} color={liked ? likedColor : color} />
    </Button>
  )
}
