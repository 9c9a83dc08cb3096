import { navigate } from '../../core/actions'
import type { Id } from '../../core/api'
import type { AppState } from '../../state'
import { connect } from '../../state/connect'
import { getMediaById } from '../../state/media/media'
import { getMediaDataById } from '../../state/media/mediaData'
import { getMediaStatsById } from '../../state/media/mediaStats'
import { isMe } from '../../state/users/me'

/** The record, the details and the statistics of the medium `id`. The screen that shows them must request them. */
export const connectMediaStats = connect(
  (state: AppState, { id }: { id: Id }) => {
    const mediaItem = getMediaById(state, id)
    return {
      mediaItem,
      data: getMediaDataById(state, id),
      stats: getMediaStatsById(state, id),
      isOwnMedia: isMe(state, mediaItem?.user),
    }
  },
  { navigate },
)
