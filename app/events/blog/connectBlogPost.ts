import { navigate } from '../../core/actions'
import type { Id } from '../../core/api'
import type { AppState } from '../../state'
import { connect } from '../../state/connect'
import { type BlogPostRecord, getBlogPostById } from '../../state/events/blogDetails'
import { getMediaById } from '../../state/media/media'
import type { MediaRecord } from '../../state/media/mediaRecord'

export type ShownPost = Partial<BlogPostRecord> & {
  /** The cover, once it is known. */
  media?: MediaRecord
  onPress?: () => void
}

type Own = { id: Id }

/** For everything that shows the article `id`: its fields, its cover, and the way to its page. */
export const connectBlogPost = connect(
  (state: AppState, { id }: Own) => {
    const post = getBlogPostById(state, id)
    return { post, media: getMediaById(state, post?.medium_id) }
  },
  { open: (id: Id) => navigate('Blog', { id }) },
  ({ post, media }, { open }, own: Own): ShownPost & Own => ({
    ...post,
    media,
    onPress: () => void open(own.id),
    ...own,
  }),
)
