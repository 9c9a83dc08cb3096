import { StyleSheet, View } from 'react-native'
import { colors } from '../../../core/colors'
import { shortenLargeNumber } from '../../../core/texts/numbers'
import { useTranslation } from '../../../core/texts/translation'
import { RandomRow } from '../kit/RandomRow'
import { slideStyles } from '../kit/slideStyles'
import { sayTo } from '../sayTo'
import type { MonthlyStatsProps } from './connectMonthlyStats'
import { Glow } from './Glow'
import { SlideTexts } from './SlideTexts'

/** How often the user's work was downloaded, below a row of it. */
export function MonthlyStatsDownloads({
  attrs,
  monthlyStats,
  myMedia,
}: Pick<MonthlyStatsProps, 'attrs' | 'monthlyStats' | 'myMedia'>) {
  const t = useTranslation()
  const { all_time, recent } = monthlyStats ?? {}
  const total = all_time?.downloads ?? 0
  return (
    <View style={slideStyles.wrap}>
      <Glow color={colors.papaya} />
      <RandomRow ids={myMedia} itemWidth={207} itemHeight={310} style={styles.row} />
      <View style={slideStyles.contentOuter}>
        <SlideTexts
          title={t('monthlystats.downloads.title', {
            total: shortenLargeNumber(total),
            count: total,
          })}
          subtitle={sayTo(attrs, (name) =>
            t(`monthlystats.downloads.subtitle.${recent?.downloads === 1 ? 'one' : 'many'}`, {
              name,
            }),
          )}
          count={shortenLargeNumber(recent?.downloads ?? 0)}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  // Room for two lines of each text.
  row: { marginBottom: '36%' },
})
