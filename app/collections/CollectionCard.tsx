import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../core/colors'
import { setImgixDimensions } from '../core/texts/query'
import { useTranslation } from '../core/texts/translation'
import { Icon } from '../ui/Icon'
import { Picture } from '../ui/Picture'
import { Ripple } from '../ui/Ripple'
import { centered } from '../ui/theme/centered'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'
import { type CardProps, connectCollectionCard } from './connectCollectionCard'

type Props = CardProps & {
  /** What else there is to do with the collection. */
  children?: ReactNode
}

/** A collection as a wide strip of its first pictures. */
export function Card({
  title,
  collection_media_count: count,
  preview_images: images = [],
  onPress,
  style,
  children,
}: Props) {
  const t = useTranslation()
  // Two pictures side by side would each be too wide for their height.
  const shown = images.slice(0, images.length < 3 ? 1 : 3)
  return (
    <View style={[styles.card, style]}>
      <Ripple accessibilityLabel={title} style={styles.strip} onPress={onPress}>
        {shown.length === 0 && <Icon name="camera" size={86} color={colors.darkerGrey} />}
        {shown.map((uri) => (
          <View key={uri} style={styles.picture}>
            <Picture uri={setImgixDimensions(uri, 500)} />
          </View>
        ))}
      </Ripple>
      <View style={styles.words}>
        <Text style={styles.title}>{title}</Text>
        <View style={styles.details}>
          <Text style={styles.count}>
            {count !== undefined && t('discovery.collections.photo_video_count', { count })}
          </Text>
          {children}
        </View>
      </View>
    </View>
  )
}

export default connectCollectionCard(Card)

const { spacing } = units

const styles = StyleSheet.create({
  card: { marginHorizontal: spacing, marginBottom: units.controlsPaddingVert },
  strip: {
    ...centered,
    flexDirection: 'row',
    gap: 2,
    height: 120,
    borderRadius: units.borderRadius,
    backgroundColor: colors.neutral600,
  },
  picture: { flex: 1, height: '100%', backgroundColor: colors.neutral300 },
  words: { marginTop: 1.5 * spacing },
  title: { ...font.bodyL, color: colors.titleBlack },
  details: { flexDirection: 'row', alignItems: 'flex-end' },
  count: { ...font.bodyS, flex: 1, color: colors.textMain, paddingRight: 4 * spacing },
})
