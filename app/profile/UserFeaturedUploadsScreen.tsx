import { getUserFeaturedUploads } from '../core/actions'
import type { ScreenProps } from '../core/navigation/screen'
import { useTranslation } from '../core/texts/translation'
import { DefaultMediaGrid } from '../media/grid/grids'
import { mapForScrollLoad } from '../state/lists/connectList'
import { EmptyState } from '../ui/loading/EmptyState'
import { MediaListScreen } from './MediaListScreen'

const FeaturedUploads = mapForScrollLoad(
  'userFeaturedUploads',
  getUserFeaturedUploads,
)(DefaultMediaGrid)

/** What our editors picked of another member's uploads. */
export default function UserFeaturedUploadsScreen({ route: { params } }: ScreenProps) {
  const t = useTranslation()
  return (
    <MediaListScreen title={t('featured_media.title_user')}>
      <FeaturedUploads
        id={String(params?.['id'] ?? '')}
        empty={<EmptyState icon="md-images" text={t('featured_media.none_user')} />}
      />
    </MediaListScreen>
  )
}
