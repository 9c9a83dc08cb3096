import { Text, View } from 'react-native'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import { Icon } from '../ui/Icon'
import { Picture } from '../ui/Picture'
import { getCards } from '../ui/theme/cards'
import { units } from '../ui/theme/units'
import { useWindow } from '../ui/theme/useWindow'
import { CompactCard } from './CompactCard'
import { type CardProps, connectCollectionCard } from './connectCollectionCard'

/** A collection as one picture, where there is little room. */
export function SmallCard({
  title,
  collection_media_count: count = 0,
  preview_images: [image] = [],
  ...card
}: CardProps) {
  const t = useTranslation()
  const { smallCardStyle: look } = useWindow(getCards)
  const picture = image && (
    <View key={image} style={look.previewImage}>
      <Picture uri={image} />
    </View>
  )
  return (
    <CompactCard
      {...card}
      look={look}
      cameraSize={75}
      pictures={picture ? [picture] : []}
      tick={
        <View style={look.active}>
          <View style={look.previewIconSaved}>
            <Icon name="tick" size={units.size.icon.small - 2} color={colors.white} />
          </View>
        </View>
      }
    >
      <Text numberOfLines={2} style={look.title}>
        {title}
      </Text>
      <Text style={look.mediaCount}>
        {t(count === 1 ? 'common.items_one' : 'common.items_other', { count })}
      </Text>
    </CompactCard>
  )
}

export default connectCollectionCard(SmallCard)
