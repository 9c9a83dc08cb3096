import { getUserLikes } from '../core/actions'
import type { ScreenProps } from '../core/navigation/screen'
import { useTranslation } from '../core/texts/translation'
import { DefaultMediaGrid } from '../media/grid/grids'
import { mapForScrollLoad } from '../state/lists/connectList'
import { EmptyState } from '../ui/loading/EmptyState'
import { MediaListScreen } from './MediaListScreen'
import { useFirstName } from './useFirstName'

const Likes = mapForScrollLoad('userLikes', getUserLikes)(DefaultMediaGrid)

/** What another member likes. */
export default function UserLikesScreen({ route: { params } }: ScreenProps) {
  const t = useTranslation()
  const id = String(params?.['id'] ?? '')
  const user = useFirstName(id)
  return (
    <MediaListScreen title={t('user.other_likes', { user })}>
      <Likes
        id={id}
        empty={<EmptyState icon="heart" text={t('user.other_likes_none', { user })} />}
      />
    </MediaListScreen>
  )
}
