import { StyleSheet, Text, View } from 'react-native'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { TextButton } from '../../ui/buttons/TextButton'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { PickerList, TILE_INSET } from '../attachments/PickerList'
import { MAX_MEDIA } from '../attachments/useMediaSelections'
import { ComposerFrame } from './ComposerFrame'

type Props = {
  selections: readonly Id[]
  onAdd: (id: Id) => void
  onRemove: (id: Id) => void
  isUnsaved: boolean
  onContinue: () => void
}

/** Where the media of a new post are picked. */
export function PickingStep({ isUnsaved, onContinue, ...picker }: Props) {
  const t = useTranslation()
  const index = picker.selections.length
  return (
    <ComposerFrame
      isUnsaved={isUnsaved}
      footer={
        <>
          <View style={styles.count}>
            <Text accessibilityLiveRegion="polite" style={styles.chosen}>
              {index > 0
                ? t('posts.create.count_info', { index, total: MAX_MEDIA })
                : t('posts.create.count_none')}
            </Text>
            <Text numberOfLines={2} adjustsFontSizeToFit style={styles.most}>
              {t('posts.create.count_max', { count: MAX_MEDIA })}
            </Text>
          </View>
          <TextButton
            size="small"
            variant="black"
            label={t('common.next')}
            disabled={index === 0}
            onPress={onContinue}
          />
        </>
      }
    >
      <PickerList
        {...picker}
        maintainVisibleContentPosition={keepPlace}
        style={styles.list}
        header={
          <View style={styles.head}>
            <Text accessibilityRole="header" style={styles.title}>
              {t('posts.create.picker.title')}
            </Text>
            <Text style={styles.info}>{t('posts.create.picker.info')}</Text>
          </View>
        }
      />
    </ComposerFrame>
  )
}

/** New uploads appear above the others, and must not move those that are in view. */
const keepPlace = { minIndexForVisible: 0 }

const { spacing } = units

const styles = StyleSheet.create({
  list: { paddingHorizontal: 2 * spacing - TILE_INSET, paddingBottom: 2 * spacing },
  head: { gap: spacing, paddingHorizontal: TILE_INSET },
  title: { ...font.headlineH4, color: colors.titleBlack2 },
  info: { ...font.bodyM, color: colors.textMain },
  count: { flex: 1 },
  chosen: { ...font.bodyMBold, color: colors.textMain },
  most: { ...font.bodyS, color: colors.textSecondary },
})
