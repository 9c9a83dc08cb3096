import { COMMUNITY_LOAD, MY_COMMUNITIES_LOAD, REHYDRATE } from '../../core/actions'
import type { Community, Id } from '../../core/api'
import type { AppState } from '..'
import { type Entities, expireIn, find, noEntities, restore, store } from '../entities'
import { slice } from '../slice'

export type CommunityDetails = Entities<Readonly<Community>>

export const communityDetails = slice<CommunityDetails>(noEntities, {
  [MY_COMMUNITIES_LOAD]: (state, { payload }) =>
    expireIn(
      store(state, payload.data, (loaded, held) => ({
        ...loaded,
        attributes: { ...held?.attributes, ...loaded.attributes },
        relationships: { ...held?.relationships, ...loaded.relationships },
        meta: { ...held?.meta, ...loaded.meta },
      })),
      12,
    ),
  // This is only requested for the managers of a community: all other fields stay as they are held.
  [COMMUNITY_LOAD]: (state, { payload }) =>
    store(state, [payload.data], (loaded, held) => ({
      ...loaded,
      ...held,
      relationships: loaded.relationships,
    })),
  [REHYDRATE]: (state, { payload }) => restore(state, payload.communityDetails),
})

/** Whether its members have a feed of posts there. */
export const hasFeed = ({ meta }: Readonly<Community>) =>
  meta?.policy?.['1024_community_experience'] === true

export const getCommunityById = (state: AppState, id: Id | null | undefined) =>
  find(state.communityDetails, id)
