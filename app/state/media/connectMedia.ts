import { memoize, throttle } from 'es-toolkit'
import { lruMemoize } from 'reselect'
import {
  type Action,
  COLLECTION_MEDIA_INTEREST,
  COMMUNITY_REACTION_INTEREST,
  likeMedium,
  MEDIA_DOWNLOAD,
  MEDIA_GET,
  MEDIA_INTERESTED,
  navigate,
  reactToMedium,
} from '../../core/actions'
import type { Id, ReactionType } from '../../core/api'
import type { Dispatch } from '../../core/store'
import type { AppState } from '..'
import { connect } from '../connect'
import { isCellular } from '../network'
import { getCurrentUserId, isMe } from '../users/me'
import { isLandscape } from '../window'
import { getMediaById } from './media'

type Own = { id: Id }

function mapState(state: AppState, { id }: Own) {
  const media = getMediaById(state, id)
  return {
    media,
    currentUserId: getCurrentUserId(state),
    isOwnMedia: isMe(state, media?.user),
    isLandscape: isLandscape(state),
    isCellularConnection: isCellular(state),
  }
}

/** In milliseconds. Of several quick taps the first counts at once, and the others count as one when this is over. */
const TAP_THROTTLE = 500

export function createHandlers(dispatch: Dispatch, id: Id) {
  // Made by the first tap: a grid connects hundreds of media that nobody touches.
  const onTap = (toAction: () => Action) => {
    let handle: (() => void) | undefined
    return () => {
      handle ??= throttle(() => dispatch(toAction()), TAP_THROTTLE)
      handle()
    }
  }

  // Someone may give all three reactions in one go.
  const onReactionTap = (toAction: (variant: ReactionType) => Action) => {
    const getHandler = memoize((variant: ReactionType) => onTap(() => toAction(variant)))
    return (variant: ReactionType) => getHandler(variant)()
  }

  return {
    onCollect: onTap(() => ({ type: COLLECTION_MEDIA_INTEREST, id })),
    onDownload: onTap(() => ({ type: MEDIA_DOWNLOAD, id })),
    onInterest: onTap(() => ({ type: MEDIA_INTERESTED, id })),
    onLike: onTap(() => likeMedium(id)),
    onLoad: onTap(() => ({ type: MEDIA_GET, id })),
    onNavigate: onTap(() => navigate('Media', { id })),
    onReaction: onReactionTap((variant) => reactToMedium(id, variant)),
    onReactionView: onReactionTap((variant) => ({
      type: COMMUNITY_REACTION_INTEREST,
      id,
      meta: { variant },
    })),
  }
}

function makeMapDispatch() {
  const getHandlers = lruMemoize(createHandlers)
  return (dispatch: Dispatch, { id }: Own) => getHandlers(dispatch, id)
}

/** For everything that shows the medium `id`. Props from the parent override the connected ones. */
export const connectMedia = connect(
  mapState,
  makeMapDispatch,
  (media, handlers, own: Own) => ({ ...media, ...handlers, ...own }),
  { forwardRef: true },
)
