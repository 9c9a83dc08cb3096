import { StyleSheet, View } from 'react-native'
import { colors } from '../../../core/colors'
import { useTranslation } from '../../../core/texts/translation'
import { units } from '../../../ui/theme/units'
import { DISC, Eclipse } from '../art/Eclipse'
import { Moving } from '../kit/Moving'
import { fadeIn } from '../kit/motion'
import { slideStyles } from '../kit/slideStyles'
import { sayTo } from '../sayTo'
import type { MonthlyStatsProps } from './connectMonthlyStats'
import { Glow } from './Glow'
import { getMonthStart } from './getMonthStart'
import { Planets } from './Planets'
import { SlideTexts } from './SlideTexts'

/** Greets the user, and says which month this is about. */
export function MonthlyStatsIntro({ attrs }: Pick<MonthlyStatsProps, 'attrs'>) {
  const t = useTranslation()
  return (
    <View style={slideStyles.wrap}>
      <Glow color={colors.jellyfishDark} other={colors.alien} />
      <Moving motion={fadeIn()} style={StyleSheet.absoluteFill}>
        <Eclipse id="monthCorona" light={[colors.jellyfish, colors.jellyfish, colors.alien]} />
      </Moving>
      <Planets />
      <View style={styles.disc}>
        <SlideTexts
          title={sayTo(attrs, (name) => t('monthlystats.intro.title', { name }))}
          subtitle={t('monthlystats.intro.subtitle', { date: getMonthStart() })}
          delay={50}
          width={DISC - 4 * units.spacing}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({ disc: { width: DISC } })
