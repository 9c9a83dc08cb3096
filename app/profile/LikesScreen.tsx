import { getMeLikes } from '../core/actions'
import { useTranslation } from '../core/texts/translation'
import { DefaultMediaGrid } from '../media/grid/grids'
import { mapForScrollLoad } from '../state/lists/connectList'
import { EmptyState } from '../ui/loading/EmptyState'
import { MediaListScreen } from './MediaListScreen'

const Likes = mapForScrollLoad('myLikes', getMeLikes)(DefaultMediaGrid)

/** What the signed-in user likes. */
export default function LikesScreen() {
  const t = useTranslation()
  return (
    <MediaListScreen title={t('likes.title')}>
      <Likes empty={<EmptyState icon="heart" text={t('likes.none')} />} />
    </MediaListScreen>
  )
}
