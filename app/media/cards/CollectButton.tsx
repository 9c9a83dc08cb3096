import type { StyleProp, ViewStyle } from 'react-native'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import type { MediaRecord } from '../../state/media/mediaRecord'
import { IconButton } from '../../ui/buttons/IconButton'
import { iconColor, iconSize } from './mediaStyles'

type Props = {
  media: MediaRecord
  /** Doesn't mark a medium that is collected, because the place around the icon shows that. */
  isPlain?: boolean
  onPress: () => void
  color?: string
  size?: number
  style?: StyleProp<ViewStyle>
}

export const collectedColor = colors.jellyfish

/** Whether the medium is in a collection of the user's. */
export const isCollected = ({ collection_ids }: MediaRecord) => Boolean(collection_ids?.length)

/** Asks for the collection that a medium should go to. */
export function CollectButton({
  media,
  isPlain = false,
  color = iconColor,
  size = iconSize,
  ...button
}: Props) {
  const t = useTranslation()
  const isFilled = isCollected(media) && !isPlain
  return (
    <IconButton
      {...button}
      name={isFilled ? 'collectionFilled' : 'collection'}
      label={t('collection.save_to')}
      aria-pressed={isCollected(media)}
      size={size}
      color={isFilled ? collectedColor : color}
      haptic="impactLight"
    />
  )
}
