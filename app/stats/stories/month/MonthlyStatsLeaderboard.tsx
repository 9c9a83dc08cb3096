import { StyleSheet, View } from 'react-native'
import type { LeaderboardPlace } from '../../../core/api'
import { colors } from '../../../core/colors'
import { useTranslation } from '../../../core/texts/translation'
import { font } from '../../../ui/theme/typography'
import { useStoryFrame } from '../frame'
import { doEntryAnimation } from '../kit/doEntryAnimation'
import { Moving } from '../kit/Moving'
import { slideStyles } from '../kit/slideStyles'
import { Text } from '../kit/Text'
import { sayTo } from '../sayTo'
import type { MonthlyStatsProps } from './connectMonthlyStats'
import { Glow } from './Glow'
import { grow } from './grow'
import { Portrait } from './Portrait'
import { SlideTexts } from './SlideTexts'

/** The user's place among the others. */
export function MonthlyStatsLeaderboard({
  attrs,
  currentUserId,
  monthlyStats,
}: Pick<MonthlyStatsProps, 'attrs' | 'currentUserId' | 'monthlyStats'>) {
  const t = useTranslation()
  const { context = [], user_position } = monthlyStats?.leaderboard ?? {}
  return (
    <View style={slideStyles.wrap}>
      <Glow color="#F2A33A" other={colors.papaya} />
      <View style={styles.places}>
        {context.slice(-3).map((entry) => (
          <LeaderboardItem
            key={entry.user.id}
            entry={entry}
            highlight={context.length === 1 || entry.user.id === currentUserId}
          />
        ))}
      </View>
      <View style={slideStyles.contentOuter}>
        <SlideTexts
          title={sayTo(attrs, (name) => t('monthlystats.leaderboard.title', { name }))}
          subtitle={t('monthlystats.leaderboard.subtitle')}
          count={user_position ?? attrs.leaderboard_last_30_days_position}
        />
      </View>
    </View>
  )
}

/** The user's own place comes first, and is larger. */
function LeaderboardItem({ entry, highlight }: { entry: LeaderboardPlace; highlight: boolean }) {
  const { width } = useStoryFrame()
  const delay = highlight ? 0 : 100
  return (
    <Moving motion={doEntryAnimation({ x: -width }, delay)} style={styles.place}>
      <Moving motion={grow(250 + delay)}>
        {/* `Moving` sets the opacity of its own view, so this one needs another view. */}
        <View style={!highlight && styles.faint}>
          <Portrait uri={entry.user.avatar?.medium} size={highlight ? 170 : 85} />
        </View>
      </Moving>
      <Text style={highlight ? styles.own : styles.other}>#{entry.position}</Text>
    </Moving>
  )
}

const styles = StyleSheet.create({
  places: { position: 'absolute', top: 160, width: 290, gap: 12 },
  place: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  faint: { opacity: 0.6 },
  own: { ...font.headlineH1, color: colors.white },
  other: { ...font.headlineH5, color: '#6D6D6D' },
})
