import { getUserFeaturedUploads } from '../core/actions'
import type { ScreenProps } from '../core/navigation/screen'
import { useTranslation } from '../core/texts/translation'
import { DefaultMediaGrid } from '../media/grid/grids'
import { mapForScrollLoad } from '../state/lists/connectList'
import { EmptyState } from '../ui/loading/EmptyState'
import { MediaListScreen } from './MediaListScreen'
import { useFirstName } from './useFirstName'

const FeaturedUploads = mapForScrollLoad(
  'userFeaturedUploads',
  getUserFeaturedUploads,
)(DefaultMediaGrid)

/** What our editors picked of another member's uploads. */
export default function UserFeaturedUploadsScreen({ route: { params } }: ScreenProps) {
  const t = useTranslation()
  const id = String(params?.['id'] ?? '')
  const user = useFirstName(id)
  return (
    <MediaListScreen title={t('featured_media.title_user', { user })}>
      <FeaturedUploads
        id={id}
        empty={<EmptyState icon="media" text={t('featured_media.none_user', { user })} />}
      />
    </MediaListScreen>
  )
}
