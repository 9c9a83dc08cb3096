import { Text, View } from 'react-native'
import { colors } from '../core/colors'
import { isTranslationKey, useTranslation } from '../core/texts/translation'
import { Icon } from '../ui/Icon'
import { getCards } from '../ui/theme/cards'
import { useWindow } from '../ui/theme/useWindow'
import { CompactCard } from './CompactCard'
import { type CardProps, connectCollectionCard } from './connectCollectionCard'
import { drawCollage } from './drawCollage'

type Props = CardProps & {
  /** Draws nothing for a collection that is known to have no media. */
  hideIfEmpty?: boolean
}

/** A collection as a square of up to four pictures. Other sets of media, such as the likes, look the same. */
export function MediumCard({
  title,
  collection_media_count: count,
  preview_images = [],
  hideIfEmpty,
  ...card
}: Props) {
  const t = useTranslation()
  const { mediumCardStyle: look } = useWindow(getCards)
  if (hideIfEmpty && count === 0) return null

  return (
    <CompactCard
      {...card}
      look={look}
      cameraSize={86}
      pictures={drawCollage(preview_images.filter(Boolean), look)}
      tick={
        <View style={look.active}>
          <Icon name="tick" size={48} color={colors.white} />
        </View>
      }
    >
      <Text numberOfLines={1} style={look.title}>
        {isTranslationKey(title) ? t(title) : title}
      </Text>
      {Boolean(count) && (
        <Text style={look.mediaCount}>
          {t('discovery.collections.photo_video_count', { count: count ?? 0 })}
        </Text>
      )}
    </CompactCard>
  )
}

export default connectCollectionCard(MediumCard)
