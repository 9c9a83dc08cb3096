import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import { Button } from '../ui/buttons/Button'
import { Icon } from '../ui/Icon'
import type { getCards } from '../ui/theme/cards'
import type { CardProps } from './connectCollectionCard'

type Look = ReturnType<typeof getCards>['mediumCardStyle' | 'smallCardStyle']

type Props = Pick<CardProps, 'private' | 'isMediaInCollection' | 'onPress' | 'style'> & {
  look: Look
  /** The size of the camera that stands where there is no picture. */
  cameraSize: number
  /** What the cover shows. */
  pictures: readonly ReactNode[]
  /** Lies over the cover if the collection contains the medium. */
  tick?: ReactNode
  /** The words under the cover. */
  children: ReactNode
}

/**
 * The base of the medium and the small cards of collections, and of those of events. The whole card is one button, or
 * one checkbox.
 */
export function CompactCard({ look, cameraSize, pictures, tick, children, ...card }: Props) {
  const t = useTranslation()
  const { isMediaInCollection } = card
  return (
    <Button
      accessibilityRole={isMediaInCollection === undefined ? 'button' : 'checkbox'}
      aria-checked={isMediaInCollection}
      style={[look.base, styles.card, card.style]}
      onPress={card.onPress}
    >
      <View style={[look.inner, look.preview, pictures.length === 0 && look.previewEmpty]}>
        {pictures.length > 0 ? (
          pictures
        ) : (
          <Icon name="camera" size={cameraSize} color={look.previewIcon.color} />
        )}
        {isMediaInCollection && tick}
        {card.private && (
          <View
            accessibilityRole="image"
            accessibilityLabel={t('collection.private')}
            style={look.privateIconWrap}
          >
            <Icon name="lock" size={16} color={colors.darkerGrey} />
          </View>
        )}
      </View>
      {children}
    </Button>
  )
}

const styles = StyleSheet.create({
  card: { flexDirection: 'column', alignItems: 'stretch', justifyContent: 'flex-start' },
})
