import { useTranslation } from '../../../core/texts/translation'
import { units } from '../../../ui/theme/units'
import { StoryRow } from '../StoryRow'
import { connectMyMilestones, type Milestones } from './connectMyMilestones'

type Props = Pick<Milestones, 'isSignedIn' | 'views' | 'timeToValue'> & { onPress: () => void }

/** Leads back to the celebration while the milestone is fresh. */
function MilestoneCTA({ isSignedIn, views, timeToValue, onPress }: Props) {
  const t = useTranslation()
  if (!isSignedIn || !(views || timeToValue)) return null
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

export default connectMyMilestones(MilestoneCTA)
