import { View } from 'react-native'
import { colors } from '../../../core/colors'
import { shortenLargeNumber } from '../../../core/texts/numbers'
import { useTranslation } from '../../../core/texts/translation'
import { gradient } from '../../../ui/theme/gradient'
import { slideStyles } from '../kit/slideStyles'
import { TiltedRows } from '../kit/TiltedRows'
import type { MonthlyStatsProps } from './connectMonthlyStats'
import { Glow } from './Glow'
import { SlideTexts } from './SlideTexts'

/** How often the user's work was seen, in front of rows of it. */
export function MonthlyStatsViews({
  monthlyStats,
  myMedia,
}: Pick<MonthlyStatsProps, 'monthlyStats' | 'myMedia'>) {
  const t = useTranslation()
  const { all_time, recent } = monthlyStats ?? {}
  const total = all_time?.views ?? 0
  return (
    <View style={slideStyles.wrap}>
      <TiltedRows ids={myMedia} />
      <View style={[slideStyles.backgroundGradient, fade]} />
      <Glow color={colors.jellyfishDark} />
      <View style={slideStyles.contentOuter}>
        <SlideTexts
          title={t('monthlystats.views.title', { total: shortenLargeNumber(total), count: total })}
          subtitle={t('monthlystats.views.subtitle')}
          count={shortenLargeNumber(recent?.views ?? 0)}
        />
      </View>
    </View>
  )
}

/** Dark at the foot, up to where the texts end. */
const fade = gradient(
  'linear-gradient(to top, rgba(0,0,0,1) 0%, rgba(0,0,0,0.9) 18%, rgba(0,0,0,0.75) 33%, rgba(0,0,0,0) 55%, rgba(0,0,0,0.3) 70%, rgba(0,0,0,0.9) 90%, rgba(0,0,0,1) 100%)',
)
