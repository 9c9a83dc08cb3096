/*
 * Lays out two rows, labels above and shortened counts below, from statistics that
 * `connectMediaStats` reads out of the state by `id`. Nothing here requests them.
 */
import { Text, View } from 'react-native'
import type { MediumStats } from '../../core/api'
import { shortenLargeNumber } from '../../core/texts/numbers'
import { useTranslation } from '../../core/texts/translation'
import { MINIMUM_FONT_SCALE } from '../../ui/theme/typography'
import { connectMediaStats } from './connectMediaStats'
import { smallMediaStyles as styles } from './mediaStyles'

/** How often a medium was seen and downloaded, over the foot of its tile. */
export function StatsOverview({ stats }: { stats?: Readonly<Partial<MediumStats>> }) {
  const t = useTranslation()
  // Labels and counts are matched by position alone, views first and downloads second, so
  // reordering one row means reordering the other. Each label is also its own key, so the two
  // texts must differ. A missing count is treated as 0, which looks the same as a medium that
  // nobody has seen.
  return (
    <View style={styles.statsOverview}>
      <View style={styles.statsOverviewRow}>
        {[t('common.views'), t('common.downloads')].map((label) => (
          <View key={label} style={styles.statsOverviewLabelWrap}>
            <Text
              numberOfLines={1}
              adjustsFontSizeToFit
              minimumFontScale={MINIMUM_FONT_SCALE}
              style={styles.statsOverviewLabel}
            >
              {label}
            </Text>
          </View>
        ))}
      </View>
      <View style={styles.statsOverviewRow}>
        <Text style={styles.statsOverviewValue}>{shortenLargeNumber(stats?.views ?? 0)}</Text>
        <Text style={styles.statsOverviewValue}>{shortenLargeNumber(stats?.downloads ?? 0)}</Text>
      </View>
    </View>
  )
}

export default connectMediaStats(StatsOverview)
