import { useTranslation } from '../../../core/texts/translation'
import { units } from '../../../ui/theme/units'
import { StoryRow } from '../StoryRow'

/** Leads back to the celebration of the latest milestone. */
export function MilestoneCTA({ onPress }: { onPress: () => void }) {
  const t = useTranslation()
  return (
    <StoryRow
      icon="tada"
      iconSize={units.size.icon.small}
      title={t('milestones.cta')}
      tagline={t('milestones.tagline')}
      onPress={onPress}
    />
  )
}
