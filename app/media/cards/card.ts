import type { Id } from '../../core/api'
import type { MediaRecord } from '../../state/media/mediaRecord'

/** What both forms of the card take. */
export type CardProps = {
  id: Id
  media: MediaRecord
  isLandscape: boolean
  isCellularConnection: boolean
  onPress?: () => void
  onShare?: () => void
  onLike: () => void
  onCollect: () => void
  onNavigate: () => void
}
