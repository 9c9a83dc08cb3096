/*
 * Lists the sizes in which a medium can be saved and reports the chosen one as a string: the
 * address of a video file, 'original', the name of a preset, or 'custom'. The parent owns both the
 * selection and the typed custom size, and passes them back in as props. `useOptions` builds the
 * rows from the helpers in `downloadSizes`, which later turn the same strings into download
 * options, so both sides must agree on these values. Photos get one more row that switches between
 * the list and two number fields.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { getVideoSizeTranslationTag } from '../../core/videoSizes'
import type { MediaRecord } from '../../state/media/mediaRecord'
import { Button } from '../../ui/buttons/Button'
import { IconButton } from '../../ui/buttons/IconButton'
import { InputField } from '../../ui/fields/InputField'
import { Icon } from '../../ui/Icon'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import {
  type CustomSize,
  calcHeight,
  calcWidth,
  getVideoFileList,
  getVideoSelection,
  presets,
  SIZES,
  showSize,
} from './downloadSizes'

/**
 * `value` is what `onSelect` receives and also the key of the row, so it has to be unique within
 * the list.
 */
type Option = { value: string; title: string; subtitle?: string }

type Props = {
  media: MediaRecord
  selection: string
  custom: CustomSize
  isLandscape: boolean
  onSelect: (selection: string) => void
  onCustomChange: (side: keyof CustomSize, text: string) => void
  onBack: () => void
}

/** The sizes that a medium can be saved in. */
export function SizeChooser({ media, selection, isLandscape, onSelect, onBack, ...props }: Props) {
  const t = useTranslation()
  const options = useOptions(media)
  // A video can start with the selection 'large', which is not the value of any of its rows. It is
  // resolved to the address of a file first, so that a row can be marked: with files 1920, 1280
  // and 640 wide, 'large' marks the one of 1280. For photos no file is found and the selection
  // itself is compared.
  const chosen = getVideoSelection(media, selection)?.download_link ?? selection
  // In this mode the fields replace the whole list, and the last row leads back by selecting
  // 'original', whatever was selected before.
  const isCustom = selection === 'custom'
  return (
    <>
      <View style={styles.header}>
        <IconButton name="chevronLeft24" label={t('common.go_back')} onPress={onBack} />
        <Text accessibilityRole="header" style={styles.title}>
          {t('download.size_title')}
        </Text>
      </View>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.scroller}
        contentContainerStyle={[styles.options, isLandscape && styles.tiles]}
      >
        {isCustom ? (
          <CustomFields media={media} {...props} />
        ) : (
          options.map(({ value, title, subtitle }) => (
            <Row
              key={value}
              title={title}
              subtitle={subtitle}
              isTile={isLandscape}
              isActive={value === chosen}
              onPress={() => onSelect(value)}
            />
          ))
        )}
        {!media.video && (
          <Row
            title={t(isCustom ? 'download.size_custom_back' : 'download.size_custom')}
            subtitle={t(
              isCustom ? 'download.size_custom_back_subtitle' : 'download.size_custom_subtitle',
            )}
            isTile={isLandscape}
            onPress={() => onSelect(isCustom ? 'original' : 'custom')}
          />
        )}
      </ScrollView>
    </>
  )
}

/**
 * Builds the rows for either kind of medium. A video without usable files yields an empty list
 * rather than the photo sizes, because an empty array still counts as files.
 */
function useOptions(media: MediaRecord): readonly Option[] {
  const t = useTranslation()
  const pixels = t('download.size_pixels')
  const files = getVideoFileList(media)
  // The shorter side makes upright and wide videos comparable: 1080 x 1920 and 1920 x 1080 both
  // count as 1080.
  const short = Math.min(media.width, media.height)
  if (files) {
    return files.map(({ width, height, download_link }) => {
      // Without a tag the title stays empty, and the row is told apart by its pixels alone.
      const tag = getVideoSizeTranslationTag(Math.min(width, height), short)
      return {
        value: download_link,
        title: tag ? t(`download.size_video_${tag}`) : '',
        subtitle: `${width} x ${height} ${pixels}`,
      }
    })
  }
  // The original comes first and is always offered; presets follow only where the photo is clearly
  // wider. A photo of 4000 × 3000 gets 1920 × 1440, 1280 × 960 and 640 × 480, while one that is
  // 1925 wide starts at 1280, since 5 pixels are too small a difference. A width of 0 passes no
  // preset, so no height is ever divided by it.
  return [
    {
      value: 'original',
      title: t('download.size_original'),
      // Some answers lack the size.
      subtitle: short > 0 ? `${media.width} × ${media.height} ${pixels}` : undefined,
    },
    ...presets
      .filter((preset) => showSize(preset, media))
      .map((preset) => ({
        value: preset,
        title: t(`download.size_${preset}`),
        subtitle: `${SIZES[preset]} × ${calcHeight(SIZES[preset], media)} ${pixels}`,
      })),
  ]
}

type RowProps = {
  title: string
  subtitle?: string
  /** Draws the row as a tile, so that two fit side by side. */
  isTile: boolean
  /** Whether this size is selected. Without this, the row is a button that leads to other sizes. */
  isActive?: boolean
  onPress: () => void
}

/**
 * `isActive` has three states: true draws a tick, false draws no icon, and undefined draws a
 * chevron and changes the role from radio to button. The checks therefore compare with undefined;
 * a plain falsy check would turn each unselected size into a link to other sizes.
 */
const Row = ({ title, subtitle, isTile, isActive, onPress }: RowProps) => (
  <Button
    accessibilityRole={isActive === undefined ? 'button' : 'radio'}
    aria-checked={isActive}
    style={[styles.row, isTile && styles.tile, isActive && styles.isActive]}
    onPress={onPress}
  >
    <View style={styles.texts}>
      <Text style={styles.name}>{title}</Text>
      {subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
    </View>
    {isActive && <Icon name="tickFilled" color={colors.primary} />}
    {isActive === undefined && <Icon name="chevronRight" size={units.size.icon.tiny} />}
  </Button>
)

type CustomProps = Pick<Props, 'media' | 'custom' | 'onCustomChange'>

/** People need to enter only one side: the other field shows the size that results from it. */
function CustomFields({ media, custom, onCustomChange }: CustomProps) {
  const t = useTranslation()
  // `other` is the text in the opposite field, and `proportional` the size that follows from it.
  // That size is only a placeholder and never enters `custom`: for a photo of 4000 × 3000, typing
  // a width of 800 shows 600 as the height, but the height stays an empty text. If the opposite
  // field is empty, or the medium has a side of 0 and the division gives no finite number, the
  // label is shown instead. Input with anything but digits is dropped, while an empty text passes
  // so that a field can be cleared.
  const field = (side: keyof CustomSize, label: string, other: string, proportional: number) => (
    <InputField
      name={side}
      label={label}
      value={custom[side]}
      placeholder={other && Number.isFinite(proportional) ? String(proportional) : label}
      displayBlankLabel={Boolean(other)}
      type="numeric"
      returnKeyType="done"
      onChange={(text) => /^\d*$/.test(text) && onCustomChange(side, text)}
      style={styles.field}
    />
  )
  // The two are crossed below: each field gets the text of the other one and the size calculated
  // from it.
  const { width, height } = custom
  return (
    <View style={styles.fields}>
      {field('width', t('download.size_custom_width'), height, calcWidth(Number(height), media))}
      <Text style={styles.by}>×</Text>
      {field('height', t('download.size_custom_height'), width, calcHeight(Number(width), media))}
    </View>
  )
}

const { spacing } = units

/**
 * The negative margin of `scroller` cancels the side padding of `options`, so rows stay in line
 * with the header; change both together. Two tiles of 49% leave 2% of the line for the gap between
 * them, and `flexGrow` takes up what remains. Each row has a border from the start, so selecting
 * one changes colors but not its size.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing },
  title: { ...font.headlineH5, color: colors.black },
  scroller: { flexShrink: 1, marginHorizontal: -spacing },
  /** Room for the focus outline. */
  options: { padding: spacing, paddingBottom: 2 * spacing, gap: spacing },
  tiles: { flexDirection: 'row', flexWrap: 'wrap' },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingVertical: spacing,
    paddingHorizontal: 2 * spacing,
    borderWidth: 1,
    borderColor: colors.neutral400,
    borderRadius: units.borderRadius,
  },
  tile: { flexGrow: 1, flexBasis: '49%' },
  isActive: { borderColor: colors.primary, backgroundColor: colors.alienLight },
  texts: { flexShrink: 1 },
  name: { ...font.bodyMBold, color: colors.black },
  subtitle: { ...font.bodyS, color: colors.textGrey },
  fields: { flexDirection: 'row', alignItems: 'center', gap: spacing, width: '100%' },
  field: { flex: 1 },
  /** Vertically in line with the numbers in the fields. */
  by: { ...font.bodyM, color: colors.textGrey, marginTop: 3 * spacing },
})
