import { upperFirst } from 'es-toolkit'
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { searchFiltersChange } from '../core/actions'
import { colors } from '../core/colors'
import { type SearchFilters as Filters, noFilters } from '../core/searchKey'
import { type Key, useTranslation } from '../core/texts/translation'
import { connect } from '../state/connect'
import type { Vertical } from '../state/search/search'
import { Button } from '../ui/buttons/Button'
import { TextButton } from '../ui/buttons/TextButton'
import { Icon } from '../ui/Icon'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'
import { useWindow } from '../ui/theme/useWindow'

type Name = keyof Filters
type Group = { name: Name; title: Key; labels: Readonly<Record<string, Key>> }

/** The filters and their labels. The first option of each group is its default. */
const groups: readonly Group[] = [
  {
    name: 'sort',
    title: 'search.sort',
    labels: { popular: 'search.sort_popular', desc: 'search.sort_desc' },
  },
  {
    name: 'orientation',
    title: 'search.orientation',
    labels: {
      all: 'search.orientation_all',
      portrait: 'search.orientation_portrait',
      landscape: 'search.orientation_landscape',
      square: 'search.orientation_square',
    },
  },
  {
    name: 'size',
    title: 'search.sizes',
    labels: {
      all: 'search.size_all',
      large: 'search.size_large',
      medium: 'search.size_medium',
      small: 'search.size_small',
    },
  },
  {
    name: 'color',
    title: 'search.colors',
    labels: {
      all: 'search.color_all',
      red: 'search.color_red',
      orange: 'search.color_orange',
      yellow: 'search.color_yellow',
      green: 'search.color_green',
      turquoise: 'search.color_turquoise',
      blue: 'search.color_blue',
      violet: 'search.color_violet',
      pink: 'search.color_pink',
      brown: 'search.color_brown',
      black: 'search.color_black',
      gray: 'search.color_gray',
      white: 'search.color_white',
    },
  },
]

type Props = {
  vertical: Vertical
  filters: Filters
  searchFiltersChange: typeof searchFiltersChange
  onClose: () => void
}

/** Filters the current search. The choices take effect only once they are applied. */
export function SearchFilters({ vertical, filters, searchFiltersChange, onClose }: Props) {
  const t = useTranslation()
  const { height } = useWindow()
  const [chosen, setChosen] = useState(filters)
  const change = (next: Filters) => {
    searchFiltersChange(next)
    onClose()
  }
  return (
    <View style={[styles.sheet, { height: 0.9 * height }]}>
      <View style={styles.header}>
        <Button style={styles.control} onPress={onClose}>
          <Text style={styles.action}>{t('common.close')}</Text>
        </Button>
        <Text accessibilityRole="header" style={styles.title}>
          {t('search.filters')}
        </Text>
        <Button style={styles.control} onPress={() => change(noFilters)}>
          <Icon name="close" size={units.size.icon.tiny} color={colors.activeHighlight} />
          <Text style={[styles.action, styles.clear]}>{t('common.clear')}</Text>
        </Button>
      </View>
      <ScrollView showsVerticalScrollIndicator={false} style={styles.groups}>
        {groups
          .filter(({ name }) => name !== 'color' || vertical !== 'videos')
          .map((group) => (
            <ButtonGroup
              key={group.name}
              {...group}
              value={chosen[group.name]}
              onChange={(value) => setChosen({ ...chosen, [group.name]: value })}
            />
          ))}
      </ScrollView>
      <TextButton
        fullWidth
        variant="primary"
        label={t('search.apply_filters')}
        wrapStyle={styles.apply}
        onPress={() => change(chosen)}
      />
    </View>
  )
}

export default connect(({ search }) => ({ filters: search.filters }), { searchFiltersChange })(
  SearchFilters,
)

type GroupProps = Group & { value?: string | null; onChange: (value: string | null) => void }

function ButtonGroup({ name, title, labels, value, onChange }: GroupProps) {
  const t = useTranslation()
  const heading = t(`translation:${title}`)
  const options = Object.entries(labels)
  const current = value ?? options[0]?.[0]
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={heading} style={styles.group}>
      <Text accessibilityRole="header" style={styles.heading}>
        {upperFirst(heading)}
      </Text>
      {options.map(([option, label]) => {
        const isActive = option === current
        return (
          <Button
            key={option}
            accessibilityRole="radio"
            aria-checked={isActive}
            style={styles.row}
            onPress={() => onChange(option === 'all' ? null : option)}
          >
            {name === 'color' && option !== 'all' && (
              <View style={[styles.swatch, { backgroundColor: option }]} />
            )}
            <Text style={[styles.label, isActive && styles.active]}>
              {t(`translation:${label}`)}
            </Text>
            {isActive && <Icon name="tickPlain" size={units.size.icon.tiny} />}
          </Button>
        )
      })}
    </View>
  )
}

const { spacing } = units

const styles = StyleSheet.create({
  sheet: {
    width: '100%',
    paddingHorizontal: units.modalPaddingHorizontal,
    borderTopLeftRadius: units.borderRadiusXLarge,
    borderTopRightRadius: units.borderRadiusXLarge,
    backgroundColor: colors.white,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 1.5 * spacing,
  },
  control: { minWidth: 44, minHeight: 44 },
  title: { ...font.headlineH5, color: colors.titleBlack },
  action: { ...font.bodyM, color: colors.textMain },
  clear: { marginLeft: spacing / 2, color: colors.activeHighlight },
  groups: { flex: 1 },
  group: { paddingBottom: 3 * spacing },
  heading: { ...font.headlineH5, paddingVertical: spacing, color: colors.titleBlack },
  row: {
    justifyContent: 'flex-start',
    gap: 1.5 * spacing,
    minHeight: 44,
    // The list would clip a focus ring outside of the row.
    outlineOffset: -2,
  },
  swatch: {
    width: 20,
    height: 20,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 10,
  },
  label: { ...font.bodyM, flexGrow: 1, color: colors.textGrey },
  active: { color: colors.titleBlack },
  apply: { marginTop: spacing, marginBottom: units.size.nav + 2 * spacing },
})
