import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../core/colors'
import { isKey, useTranslation } from '../core/texts/translation'
import { TabButton } from './TabButton'
import { centered } from './theme/centered'
import { font, MINIMUM_FONT_SCALE } from './theme/typography'
import { units } from './theme/units'

type Props<Key extends string> = {
  active: Key
  /** The keys of the tabs, in the order in which they are shown. */
  filters: readonly Key[]
  setFilter: (key: Key) => void
  /** Texts before the labels. */
  prefixes?: Partial<Record<Key, string>>
}

const LONG = 12

/** A strip of tabs that share its width. */
export function Filter<Key extends string>({ active, filters, setFilter, prefixes }: Props<Key>) {
  const t = useTranslation()
  return (
    <View accessibilityRole="tablist" style={styles.strip}>
      {filters.map((key) => {
        const name = `common.${key}`
        const text = isKey(name) ? t(`translation:${name}`) : ''
        const label = [prefixes?.[key], text].filter(Boolean).join(' ')
        const isActive = key === active
        return (
          <TabButton key={key} label={label} isActive={isActive} onPress={() => setFilter(key)}>
            <View style={[styles.tab, isActive && styles.activeTab]}>
              <Text
                numberOfLines={2}
                adjustsFontSizeToFit={text.length > LONG}
                minimumFontScale={MINIMUM_FONT_SCALE}
                style={[styles.label, isActive && styles.activeLabel]}
              >
                {label}
              </Text>
            </View>
          </TabButton>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', width: '100%', height: units.size.filter },
  tab: {
    ...centered,
    width: '100%',
    height: units.size.filter + units.spacing,
    paddingHorizontal: 2 * units.spacing,
    borderBottomWidth: 2,
    borderBottomColor: colors.neutral400,
  },
  activeTab: { borderBottomColor: colors.neutralShadow },
  label: { ...font.labelSmall, color: colors.neutral800, textAlign: 'center' },
  activeLabel: { color: colors.neutralShadow },
})
