/*
 * Draws a row of reaction buttons from the medium's record, in the order of `REACTION_TYPES`. A
 * press only calls the owner's `onReaction`: counts and the active state are read from `media` at
 * each render and never changed here. A long press tells the owner first and then reports a
 * statistic, for which the place of the medium is passed along.
 */
import { StyleSheet, View } from 'react-native'
import { useStore } from 'react-redux'
import type { FeedFilter } from '../../core/actions'
import {
  CommunityEventCategory,
  getSourceScreen,
  trackCommunityClick,
} from '../../core/analytics/community'
import type { Id, ReactionType } from '../../core/api'
import type { AppState } from '../../state'
import { getPostById } from '../../state/community/postDetails'
import { connectMedia } from '../../state/media/connectMedia'
import type { MediaRecord } from '../../state/media/mediaRecord'
import { units } from '../../ui/theme/units'
import { ReactionButton } from './ReactionButton'
import { REACTION_TYPES, reactionVariants } from './variants'

/** Where the medium is shown, for the statistics. */
type Place = { feedFilter?: FeedFilter; postId?: Id; postIndex?: number }

type Props = Place & {
  id: Id
  media?: MediaRecord
  onReaction?: (type: ReactionType) => void
  onReactionView?: (type: ReactionType) => void
}

/** The buttons for all reactions to a medium, with their counts. */
export function Reactions({ id, media, onReaction, onReactionView, ...place }: Props) {
  // `useStore` doesn't subscribe to the state, so its changes cause no render through this line.
  // The state is read at the moment of a long press.
  const { getState } = useStore<AppState>()
  if (!media) return null

  // Handed to the buttons only if the owner gave `onReactionView`, so without that callback
  // nothing is reported either.
  const showReactors = (type: ReactionType) => {
    onReactionView?.(type)
    reportView(getState(), id, type, place)
  }
  return (
    <View style={styles.row}>
      {REACTION_TYPES.map((type) => {
        // A type that the record lacks gets no button. A missing policy counts as a refusal:
        // `!undefined` is true, which disables the button.
        const reaction = media.reactions?.[type]
        return (
          reaction && (
            <ReactionButton
              key={type}
              variant={reactionVariants[type]}
              count={reaction.count}
              active={reaction.reacted}
              disabled={!media.meta.policy?.can_react}
              onPress={() => onReaction?.(type)}
              onLongPress={onReactionView && (() => showReactors(type))}
            />
          )
        )
      })}
    </View>
  )
}

export default connectMedia(Reactions)

function reportView(state: AppState, id: Id, type: ReactionType, place: Place) {
  const { feedFilter, postId, postIndex } = place
  // Outside a post there is nothing to look up, and `medium_position` stays undefined. Within one
  // it counts from 0: for the media 7, 9, 12 and the id 9 it is 1, and -1 if the post doesn't list
  // the medium.
  const post = postId === undefined ? undefined : getPostById(state, postId)
  const label = {
    community_id: state.settings.myCommunityId,
    feed_filter: feedFilter,
    post_id: postId,
    post_position: postIndex,
    medium_id: Number(id),
    medium_position: post?.attributes?.media.indexOf(id),
    type,
  }
  trackCommunityClick(CommunityEventCategory.REACTION_VIEW_ALL, label, getSourceScreen(state))
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: units.spacing,
    paddingVertical: 2 * units.spacing,
  },
})
