import { View } from 'react-native'
import { colors } from '../../../core/colors'
import { useTranslation } from '../../../core/texts/translation'
import { connectMe, type Me } from '../../../state/users/connectMe'
import { slideStyles } from '../kit/slideStyles'
import { Eclipse } from './Eclipse'
import { Glow } from './Glow'
import { getMonthStart } from './getMonthStart'
import { SlideTexts } from './SlideTexts'

/** Greets the user, and says which month this is about. */
export function MonthlyStatsIntro({ attrs: { first_name: name = '' } }: Pick<Me, 'attrs'>) {
  const t = useTranslation()
  return (
    <View style={slideStyles.wrap}>
      <Glow color={colors.jellyfishDark} other={colors.alien} />
      <Eclipse />
      <SlideTexts
        title={t('monthlystats.intro.title', { name })}
        subtitle={t('monthlystats.intro.subtitle', { date: getMonthStart(), name })}
        delay={50}
      />
    </View>
  )
}

export default connectMe(MonthlyStatsIntro)
