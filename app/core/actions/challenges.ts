import type { Challenge, Medium, Page, Prize, User } from '../api'
import { keyedListGetter, listGetter, recordGetter } from './requests'
import type {
  DetailResult,
  Keyed,
  KeyedListFailure,
  KeyedListRequest,
  KeyedListResult,
  ListFailure,
  ListRequest,
  ListResult,
  RecordFailure,
  RecordRequest,
  Redirect,
} from './shapes'

export const CHALLENGES_GET = '@@challenges/get'
export const CHALLENGES_FAIL = '@@challenges/fail'
export const CHALLENGES_LOAD = '@@challenges/load'
export const CHALLENGE_INFO_GET = '@@challenges/info/get'
export const CHALLENGE_INFO_FAIL = '@@challenges/info/fail'
export const CHALLENGE_INFO_LOAD = '@@challenges/info/load'
export const CHALLENGE_PAGE_GET = '@@challenges/page/get'
export const CHALLENGE_PAGE_FAIL = '@@challenges/page/fail'
export const CHALLENGE_PAGE_LOAD = '@@challenges/page/load'
export const CHALLENGE_MEDIA_GET = '@@challenges/media/get'
export const CHALLENGE_MEDIA_FAIL = '@@challenges/media/fail'
export const CHALLENGE_MEDIA_LOAD = '@@challenges/media/load'
export const CHALLENGE_PHOTOGRAPHERS_GET = '@@challenges/photographers/get'
export const CHALLENGE_PHOTOGRAPHERS_FAIL = '@@challenges/photographers/fail'
export const CHALLENGE_PHOTOGRAPHERS_LOAD = '@@challenges/photographers/load'
export const CHALLENGE_PRIZES_GET = '@@challenges/prizes/get'
export const CHALLENGE_PRIZES_FAIL = '@@challenges/prizes/fail'
export const CHALLENGE_PRIZES_LOAD = '@@challenges/prizes/load'
export const CHALLENGE_WINNER_GET = '@@challenges/winner/get'
export const CHALLENGE_WINNER_FAIL = '@@challenges/winner/fail'
export const CHALLENGE_WINNER_LOAD = '@@challenges/winner/load'
export const CHALLENGE_INTEREST = '@@challenges/interested'

export interface ChallengeActions {
  [CHALLENGES_GET]: ListRequest
  [CHALLENGES_FAIL]: ListFailure
  [CHALLENGES_LOAD]: ListResult<Challenge>
  [CHALLENGE_INFO_GET]: Keyed
  [CHALLENGE_INFO_FAIL]: RecordFailure
  [CHALLENGE_INFO_LOAD]: DetailResult<Challenge>
  /** Everything that the page of a challenge shows. */
  [CHALLENGE_PAGE_GET]: RecordRequest
  [CHALLENGE_PAGE_FAIL]: Keyed & Redirect
  [CHALLENGE_PAGE_LOAD]: Keyed
  [CHALLENGE_MEDIA_GET]: KeyedListRequest
  [CHALLENGE_MEDIA_FAIL]: KeyedListFailure
  [CHALLENGE_MEDIA_LOAD]: KeyedListResult<Medium>
  [CHALLENGE_PHOTOGRAPHERS_GET]: Keyed
  [CHALLENGE_PHOTOGRAPHERS_FAIL]: Keyed
  [CHALLENGE_PHOTOGRAPHERS_LOAD]: Keyed & { payload: Page<User> }
  [CHALLENGE_PRIZES_GET]: Keyed
  [CHALLENGE_PRIZES_FAIL]: Keyed
  [CHALLENGE_PRIZES_LOAD]: Keyed & { payload: Page<Prize> }
  [CHALLENGE_WINNER_GET]: Keyed
  [CHALLENGE_WINNER_FAIL]: Keyed
  [CHALLENGE_WINNER_LOAD]: Keyed & { payload: Page<Medium> }
  /** A visitor wants to enter: remembered until after the sign-in. */
  [CHALLENGE_INTEREST]: Keyed
}

export const getChallenges = listGetter(CHALLENGES_GET)
export const getChallengePage = recordGetter(CHALLENGE_PAGE_GET)
export const getChallengeMedia = keyedListGetter(CHALLENGE_MEDIA_GET)
