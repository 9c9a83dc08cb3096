import { getCommunity, ME_ACKNOWLEDGEMENT_SAVE } from '../../core/actions'
import type { Id } from '../../core/api'
import type { AppState } from '../../state'
import { getCommunityById } from '../../state/community/communityDetails'
import { connect } from '../../state/connect'
import { getSetting } from '../../state/settings'
import { isSignedIn } from '../../state/users/auth'
import { getUserById } from '../../state/users/users'

/** The key by which the service remembers a welcome that was seen. The first community's is older than the others. */
export const getAcknowledgementKey = (communityId: Id) =>
  communityId === '10'
    ? 'app-communityonboarding-seen'
    : `app-communityonboarding-seen-${communityId}`

function fromState(state: AppState) {
  const communityId = (isSignedIn(state) && getSetting(state, 'myCommunityId')) || ''
  const community = getCommunityById(state, communityId)
  const [manager] = community?.relationships?.community_managers?.data ?? []
  const { id, attributes } = state.me
  const seen = attributes.acknowledgements ?? []
  return {
    communityId,
    slug: community?.attributes.slug || 'default',
    /** Who welcomes people there. */
    manager: getUserById(state, manager?.id),
    /** `false` until the user's own record has loaded. */
    isNew: communityId !== '' && id !== null && !seen.includes(getAcknowledgementKey(communityId)),
  }
}

const actions = {
  onGetCommunity: getCommunity,
  onAcknowledgement: (key: string) => ({ type: ME_ACKNOWLEDGEMENT_SAVE, key }) as const,
}

/** Whether the chosen community has yet to welcome the user, and who does it. */
export const connectOnboarding = connect(fromState, actions)
export type Welcome = ReturnType<typeof fromState> & typeof actions
