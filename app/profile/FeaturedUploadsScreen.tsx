import { getMeFeaturedUploads } from '../core/actions'
import { useTranslation } from '../core/texts/translation'
import { DefaultMediaGrid } from '../media/grid/grids'
import { mapForScrollLoad } from '../state/lists/connectList'
import { EmptyState } from '../ui/loading/EmptyState'
import { MediaListScreen } from './MediaListScreen'

const FeaturedUploads = mapForScrollLoad(
  'myFeaturedUploads',
  getMeFeaturedUploads,
)(DefaultMediaGrid)

/** What our editors picked of the signed-in user's uploads. */
export default function FeaturedUploadsScreen() {
  const t = useTranslation()
  return (
    <MediaListScreen title={t('featured_media.title')}>
      <FeaturedUploads empty={<EmptyState icon="download" text={t('featured_media.none')} />} />
    </MediaListScreen>
  )
}
