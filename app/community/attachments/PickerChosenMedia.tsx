import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { repeatable } from '../../platform/secondTap'
import { Button } from '../../ui/buttons/Button'
import { Icon } from '../../ui/Icon'
import { Strip } from '../../ui/scrolling/Strip'
import { centered } from '../../ui/theme/centered'
import { getPicker } from '../../ui/theme/pickers'
import { RadiusValues } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import PickerThumbnail from './PickerThumbnail'

type Props = {
  /** In the order in which they show. */
  items?: readonly Id[]
  onRemoveItem?: (id: Id) => void
  onPress?: (id: Id) => void
  thumbnailSize?: number
  maintainAspectRatio?: boolean
  containerStyle?: StyleProp<ViewStyle>
  contentContainerStyle?: StyleProp<ViewStyle>
  thumbnailStyle?: StyleProp<ViewStyle>
}

/** The distance from the edge of the row to that of the first thumbnail. */
export const THUMBNAIL_INSET = 5

/** The media of a post or a comment in one row. */
export function PickerChosenMedia({
  items = [],
  onRemoveItem,
  onPress,
  thumbnailSize,
  maintainAspectRatio = false,
  containerStyle,
  contentContainerStyle,
  thumbnailStyle,
}: Props) {
  const t = useTranslation()
  const { PREVIEW_SIZE } = useWindow(getPicker)
  const size = thumbnailSize ?? PREVIEW_SIZE
  if (items.length === 0) return null
  const Cell = onPress ? Button : View
  return (
    <Strip>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={[styles.strip, { height: size }, containerStyle]}
        contentContainerStyle={contentContainerStyle}
      >
        {items.map((id) => (
          <View key={id} style={styles.place}>
            <Cell
              accessibilityLabel={onPress && t('common.view')}
              onPress={onPress && (() => onPress(id))}
              style={[
                styles.cell,
                { height: size },
                !maintainAspectRatio && { width: size },
                thumbnailStyle,
              ]}
            >
              <PickerThumbnail
                id={id}
                thumbnailSize={size}
                maintainAspectRatio={maintainAspectRatio}
              />
            </Cell>
            {onRemoveItem && (
              <Button
                {...repeatable}
                accessibilityLabel={t('posts.attachments.remove')}
                hitSlop={6}
                onPress={() => onRemoveItem(id)}
                style={styles.remove}
              >
                <View style={styles.cross}>
                  <Icon name="close" size={10} color={colors.neutralBlack} />
                </View>
              </Button>
            )}
          </View>
        ))}
      </ScrollView>
    </Strip>
  )
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  place: { marginHorizontal: THUMBNAIL_INSET },
  cell: { borderRadius: RadiusValues.PILL, backgroundColor: colors.neutral300, overflow: 'hidden' },
  /** The button is larger than its visible part, so that fingers don't miss it. */
  remove: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 32,
    height: 32,
    paddingTop: 4,
    paddingRight: 4,
    alignItems: 'flex-start',
    justifyContent: 'flex-end',
  },
  cross: {
    ...centered,
    width: 14,
    height: 14,
    borderRadius: RadiusValues.CIRCLE,
    backgroundColor: colors.white,
  },
})
