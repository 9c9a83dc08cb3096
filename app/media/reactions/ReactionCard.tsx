import { StyleSheet, View } from 'react-native'
import { CommunityEventLocation, trackCommunityClick } from '../../core/analytics/community'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import type { AppState } from '../../state'
import { connect } from '../../state/connect'
import { getReactionById } from '../../state/media/reactionDetails'
import { isMe } from '../../state/users/me'
import { getUserById, type UserRecord } from '../../state/users/users'
import { units } from '../../ui/theme/units'
import type { FollowChange } from '../../users/FollowToggler'
import { UserBadge } from '../../users/UserBadge'

type Props = { userId?: Id; user?: UserRecord; isMe: boolean; communityId?: Id | null }

/** Someone who reacted. */
function ReactionCard({ userId, user, isMe, communityId }: Props) {
  const reportFollow = (change: FollowChange) =>
    trackCommunityClick(
      change,
      { community_id: communityId ?? '' },
      CommunityEventLocation.REACTION_VIEW_ALL,
    )
  return (
    <View style={styles.row}>
      <UserBadge
        id={userId}
        user={user}
        viewMode="reaction"
        showFollowingStatus
        isMe={isMe}
        onFollowChange={reportFollow}
      />
    </View>
  )
}

export default connect((state: AppState, { id }: { id: Id }) => {
  const userId = getReactionById(state, id)?.attributes.user_id ?? undefined
  return {
    userId,
    user: getUserById(state, userId),
    isMe: isMe(state, userId),
    communityId: state.settings.myCommunityId,
  }
})(ReactionCard)

const styles = StyleSheet.create({
  row: {
    paddingBottom: 3 * units.spacing,
    marginBottom: 3 * units.spacing,
    borderBottomWidth: 1,
    borderBottomColor: colors.neutral200,
  },
})
