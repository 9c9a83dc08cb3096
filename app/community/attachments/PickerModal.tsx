import { StyleSheet, Text, View } from 'react-native'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { TextButton } from '../../ui/buttons/TextButton'
import { ScrollableModal } from '../../ui/modals/ScrollableModal'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import { PickerList, TILE_INSET } from './PickerList'
import { MAX_MEDIA } from './useMediaSelections'

type Props = {
  isOpen: boolean
  onClose: () => void
  /** In the order in which they were picked. Every tap counts at once. */
  selections: readonly Id[]
  onAdd: (id: Id) => void
  onRemove: (id: Id) => void
}

/** A sheet in which people pick some of their own media. */
export function PickerModal({ isOpen, onClose, selections, onAdd, onRemove }: Props) {
  const t = useTranslation()
  const { shorter, isTablet } = useWindow()
  const count = selections.length
  const form = count === 0 ? 'none' : count === 1 ? 'one' : 'other'
  return (
    <ScrollableModal
      coverScreen
      isOpen={isOpen}
      onClose={onClose}
      initialPosition={shorter / 3}
      style={[styles.sheet, !isTablet && styles.whole]}
      render={({ gestureRef: _, ...scroll }) => (
        <>
          <View style={styles.head}>
            <Text accessibilityRole="header" style={styles.title}>
              {t('posts.attachments.title')}
            </Text>
            <Text style={styles.text}>
              {t('posts.attachments.description', { count: MAX_MEDIA })}
            </Text>
            <TextButton
              fullWidth
              variant="black"
              label={t(`posts.attachments.action.${form}`, { count })}
              disabled={count === 0}
              onPress={onClose}
            />
          </View>
          <View style={styles.list}>
            <PickerList {...scroll} selections={selections} onAdd={onAdd} onRemove={onRemove} />
          </View>
        </>
      )}
    />
  )
}

const { spacing } = units

const styles = StyleSheet.create({
  sheet: { paddingHorizontal: 2 * spacing, paddingTop: 3 * spacing },
  whole: { width: '100%' },
  head: { gap: 1.5 * spacing, marginBottom: 2 * spacing },
  /** Aligns the tiles with the edges of the button. */
  list: { flex: 1, marginHorizontal: -TILE_INSET },
  title: { ...font.headlineH4, color: colors.titleBlack2, textAlign: 'center' },
  text: { ...font.bodyM, color: colors.textMain, textAlign: 'center' },
})
