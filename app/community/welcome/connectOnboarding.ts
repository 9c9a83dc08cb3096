import { getCommunity, ME_ACKNOWLEDGEMENT_SAVE } from '../../core/actions'
import type { Id } from '../../core/api'
import type { AppState } from '../../state'
import { getCommunityById } from '../../state/community/communityDetails'
import { connect } from '../../state/connect'
import { getSetting } from '../../state/settings'
import { isSignedIn } from '../../state/users/auth'
import { getUserById } from '../../state/users/users'

/** What the service remembers of whoever has seen the welcome. That of the first community came before there were others. */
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
    /** Nobody knows before the user's own record has come. */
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
