import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { changeStatsSpan } from '../../core/actions'
import type { Figure, Id, Span } from '../../core/api'
import { colors } from '../../core/colors'
import { shortenLargeNumber } from '../../core/texts/numbers'
import { useTranslation } from '../../core/texts/translation'
import { connect } from '../../state/connect'
import { getSpanChoice, getUserStatsById, type SpanChoice } from '../../state/stats/userStats'
import { Button } from '../../ui/buttons/Button'
import { Icon } from '../../ui/Icon'
import { Spinner } from '../../ui/Spinner'
import { Strip } from '../../ui/scrolling/Strip'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { getHighlightColor } from './figureColors'
import type { Figures } from './graph/chart'
import { UserGraph } from './graph/UserGraph'
import { Panel } from './Panel'
import { SpanChooser } from './SpanChooser'

const figures = ['views', 'downloads', 'likes', 'followers'] as const

type Props = {
  id: Id
  /** The figures are the viewer's own. */
  isMe?: boolean
  choice: SpanChoice
  /** The totals of the chosen span; missing until they have loaded. */
  totals?: Readonly<Partial<Record<Figure, number | null>>>
  graphs?: Readonly<Partial<Record<Figure, Figures>>>
  onChange: (id: Id, panel: 'overview', span: Span) => void
}

/** The totals of someone's work in a span, and a graph of one of them. */
export function Overview({ id, isMe = false, choice, totals, graphs, onChange }: Props) {
  const t = useTranslation()
  const [stats, setStats] = useState<Figure>('views')
  const hasData = figures.some((figure) => (totals?.[figure] ?? 0) > 0)
  const isMissed = choice.hasFailed || choice.next !== undefined
  const chooser = (
    <SpanChooser choice={choice} onChange={(span) => onChange(id, 'overview', span)} />
  )
  return (
    <Panel title={t('stats.overview.title')}>
      {(totals || isMissed) && chooser}
      {hasData ? (
        <>
          <View style={styles.strip}>
            <Strip>
              <ScrollView
                horizontal
                showsHorizontalScrollIndicator={false}
                contentContainerStyle={styles.tiles}
              >
                {figures.map((figure) => (
                  <OverviewItem
                    key={figure}
                    id={figure}
                    isActive={figure === stats}
                    label={t(`common.${figure}`)}
                    value={String(shortenLargeNumber(totals?.[figure] ?? 0))}
                    onPress={() => setStats(figure)}
                  />
                ))}
              </ScrollView>
            </Strip>
          </View>
          <UserGraph span={choice.span} stats={stats} series={graphs && (graphs[stats] ?? [])} />
        </>
      ) : totals ? (
        <View style={styles.summary}>
          <Icon name="trending" size={50} color={colors.textTertiary} />
          <Text style={styles.summaryText}>
            {t(isMe ? 'stats.overview.no_data_me' : 'stats.overview.no_data_other')}
          </Text>
        </View>
      ) : (
        !isMissed && <Spinner style={styles.summary} />
      )}
    </Panel>
  )
}

type ItemProps = {
  id: Figure
  isActive: boolean
  label: string
  value: string
  onPress: () => void
}

/** One total. The graph shows the active one. */
const OverviewItem = ({ id, isActive, label, value, onPress }: ItemProps) => (
  <Button
    aria-pressed={isActive}
    style={[styles.tile, isActive && { backgroundColor: getHighlightColor(id) }]}
    onPress={onPress}
  >
    <Text style={[styles.value, isActive && styles.activeText]}>{value}</Text>
    <Text style={[styles.label, isActive && styles.activeText]}>{label}</Text>
  </Button>
)

const { spacing } = units

const styles = StyleSheet.create({
  /** Runs to the edges of the card, which shows that it scrolls. */
  strip: { marginHorizontal: -2 * spacing },
  tiles: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: spacing,
    paddingHorizontal: 2 * spacing,
  },
  tile: {
    flexDirection: 'column',
    minWidth: 100,
    padding: spacing,
    borderRadius: units.borderRadiusMedium,
    backgroundColor: colors.white,
  },
  value: { ...font.bodyL, color: colors.black },
  label: { ...font.bodyS, color: colors.textTertiary, textTransform: 'capitalize' },
  activeText: { color: colors.white },
  summary: { alignItems: 'center', padding: 2 * spacing, gap: spacing },
  summaryText: { ...font.bodyL, color: colors.textTertiary, textAlign: 'center' },
})

export default connect(
  (state, { id }: { id: Id }) => {
    const choice = getSpanChoice(state, id, 'overview')
    const { overview, graphs } = getUserStatsById(state, id) ?? {}
    return { choice, totals: overview?.[choice.span], graphs: graphs?.[choice.span] }
  },
  { onChange: changeStatsSpan },
)(Overview)
