import { getUserLikes } from '../core/actions'
import type { ScreenProps } from '../core/navigation/screen'
import { useTranslation } from '../core/texts/translation'
import { DefaultMediaGrid } from '../media/grid/grids'
import { mapForScrollLoad } from '../state/lists/connectList'
import { EmptyState } from '../ui/loading/EmptyState'
import { MediaListScreen } from './MediaListScreen'

const Likes = mapForScrollLoad('userLikes', getUserLikes)(DefaultMediaGrid)

/** What another member likes. */
export default function UserLikesScreen({ route: { params } }: ScreenProps) {
  const t = useTranslation()
  return (
    <MediaListScreen title={t('user.other_likes')}>
      <Likes
        id={String(params?.['id'] ?? '')}
        empty={<EmptyState icon="heart" text={t('user.other_likes_none')} />}
      />
    </MediaListScreen>
  )
}
