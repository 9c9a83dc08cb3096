import { StyleSheet, View } from 'react-native'
import { colors } from '../../../core/colors'
import { shortenLargeNumber } from '../../../core/texts/numbers'
import { useTranslation } from '../../../core/texts/translation'
import { gradient } from '../../../ui/theme/gradient'
import { RandomRow } from '../kit/RandomRow'
import { slideStyles } from '../kit/slideStyles'
import { connectMonthlyStats, type MonthlyStatsProps } from './connectMonthlyStats'
import { Glow } from './Glow'
import { SlideTexts } from './SlideTexts'

/** How often the user's work was downloaded, under some of it. */
export function MonthlyStatsDownloads({
  isSignedIn,
  monthlyStats,
  myMedia,
  attrs,
}: MonthlyStatsProps) {
  const t = useTranslation()
  if (!isSignedIn) return null
  const { all_time, recent } = monthlyStats ?? {}
  const name = attrs.first_name ?? ''
  return (
    <View style={slideStyles.wrap}>
      <Glow color={colors.papaya} />
      <View style={[styles.fade, fade]} />
      <RandomRow ids={myMedia} itemWidth={207} itemHeight={310} style={styles.row} />
      <View style={slideStyles.contentOuter}>
        <SlideTexts
          title={t('monthlystats.downloads.title', {
            total: shortenLargeNumber(all_time?.downloads ?? 0),
          })}
          subtitle={t(
            `monthlystats.downloads.subtitle.${recent?.downloads === 1 ? 'one' : 'many'}`,
            {
              name,
            },
          )}
          count={shortenLargeNumber(recent?.downloads ?? 0)}
        />
      </View>
    </View>
  )
}

const fade = gradient('linear-gradient(to bottom, rgba(0,0,0,1), rgba(0,0,0,0.5), rgba(0,0,0,0))')

export default connectMonthlyStats(MonthlyStatsDownloads)

const styles = StyleSheet.create({
  fade: { position: 'absolute', bottom: 0, width: '100%', height: '40%' },
  // Room for two lines of each text.
  row: { marginBottom: '36%' },
})
