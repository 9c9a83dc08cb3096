import type { Community, CommunityManager, One } from '../api'
import { listGetter, recordGetter } from './requests'
import type {
  Keyed,
  ListFailure,
  ListRequest,
  ListResult,
  RecordFailure,
  RecordRequest,
  Redirect,
  Retry,
} from './shapes'

export const COMMUNITY_GET = '@@community/get'
export const COMMUNITY_FAIL = '@@community/fail'
export const COMMUNITY_LOAD = '@@community/load'
export const COMMUNITYHUB_GET = '@@communityHub/get'
export const COMMUNITYHUB_FAIL = '@@communityHub/fail'
export const COMMUNITYHUB_OK = '@@communityHub/ok'
export const MY_COMMUNITIES_GET = '@@me/communities/get'
export const MY_COMMUNITIES_FAIL = '@@me/communities/fail'
export const MY_COMMUNITIES_LOAD = '@@me/communities/load'

export interface CommunityActions {
  [COMMUNITY_GET]: RecordRequest
  [COMMUNITY_FAIL]: RecordFailure
  [COMMUNITY_LOAD]: Keyed & {
    payload: One<Community> & { included?: readonly CommunityManager[] }
  }
  /** The challenges, the popular people and the next meetups. */
  [COMMUNITYHUB_GET]: { meta: Retry }
  [COMMUNITYHUB_FAIL]: { meta: Retry } & Redirect
  [COMMUNITYHUB_OK]: { meta: Retry }
  [MY_COMMUNITIES_GET]: ListRequest
  [MY_COMMUNITIES_FAIL]: ListFailure
  [MY_COMMUNITIES_LOAD]: ListResult<Community>
}

export const getCommunity = recordGetter(COMMUNITY_GET)
export const communityHub = () => ({ type: COMMUNITYHUB_GET, meta: { retry: true } }) as const
export const myCommunities = listGetter(MY_COMMUNITIES_GET)
