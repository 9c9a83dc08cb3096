import { useTranslation } from '../../../core/texts/translation'
import { StoryRow } from '../StoryRow'
import { getMonthStart } from './getMonthStart'

/** Leads to the story of the last month. */
export function MonthlyStatsCTA({ onPress }: { onPress: () => void }) {
  const t = useTranslation()
  return (
    <StoryRow
      icon="barChart"
      iconSize={17}
      title={t('monthlystats.cta', { date: getMonthStart() })}
      tagline={t('monthlystats.tagline')}
      onPress={onPress}
    />
  )
}
