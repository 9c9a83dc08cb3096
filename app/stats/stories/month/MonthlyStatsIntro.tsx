import { StyleSheet, View } from 'react-native'
import { colors } from '../../../core/colors'
import { useTranslation } from '../../../core/texts/translation'
import { connectMe, type Me } from '../../../state/users/connectMe'
import { units } from '../../../ui/theme/units'
import { slideStyles } from '../kit/slideStyles'
import { nameOf } from '../nameOf'
import { Eclipse } from './Eclipse'
import { Glow } from './Glow'
import { getMonthStart } from './getMonthStart'
import { SlideTexts } from './SlideTexts'

/** The dark of the eclipse, as far as texts fit in. */
const DISC = 290

/** Greets the user, and says which month this is about. */
export function MonthlyStatsIntro({ attrs }: Pick<Me, 'attrs'>) {
  const t = useTranslation()
  const name = nameOf(attrs)
  return (
    <View style={slideStyles.wrap}>
      <Glow color={colors.jellyfishDark} other={colors.alien} />
      <Eclipse />
      <View style={styles.disc}>
        <SlideTexts
          title={t('monthlystats.intro.title', { name })}
          subtitle={t('monthlystats.intro.subtitle', { date: getMonthStart(), name })}
          delay={50}
          width={DISC - 4 * units.spacing}
        />
      </View>
    </View>
  )
}

export default connectMe(MonthlyStatsIntro)

const styles = StyleSheet.create({ disc: { width: DISC } })
