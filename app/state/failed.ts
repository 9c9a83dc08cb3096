import {
  BLOG_INFO_FAIL,
  BLOG_INFO_GET,
  BLOG_INFO_LOAD,
  CHALLENGE_INFO_FAIL,
  CHALLENGE_INFO_GET,
  CHALLENGE_INFO_LOAD,
  COLLECTION_INFO_FAIL,
  COLLECTION_INFO_GET,
  COLLECTION_INFO_LOAD,
  COMMUNITY_FAIL,
  COMMUNITY_GET,
  COMMUNITY_LOAD,
  COMMUNITY_POST_DETAIL_FAIL,
  COMMUNITY_POST_DETAIL_GET,
  COMMUNITY_POST_DETAIL_LOAD,
  MEDIA_FAIL,
  MEDIA_GET,
  MEDIA_LOADED,
  MEETUPEVENTS_INFO_FAIL,
  MEETUPEVENTS_INFO_GET,
  MEETUPEVENTS_INFO_LOAD,
  type RecordFailure,
  USER_FAIL,
  USER_GET,
  USER_LOADED,
} from '../core/actions'
import type { Id } from '../core/api'
import type { AppState } from '.'
import type { LoadStatus } from './loadStatus'
import { isConnected } from './network'
import { type ByKey, get, set, without } from './records'
import { slice } from './slice'

/** The kinds of records that have a screen of their own. */
export type RecordKind =
  | 'media'
  | 'users'
  | 'collections'
  | 'challenges'
  | 'blogs'
  | 'meetupEvents'
  | 'communities'
  | 'posts'

type Lack = {
  /** The last load failed, and nobody has asked again. */
  readonly hasFailed: boolean
  /** The service no longer has it, as far as is known: a copy that is held isn't shown. */
  readonly isGone: boolean
}

/** The records that could not be loaded. */
export type Failed = Readonly<Record<RecordKind, ByKey<Lack>>>

const fail =
  (kind: RecordKind) =>
  (state: Failed, { id, isGone }: Partial<RecordFailure>) => {
    if (!id) return state
    const lack = { hasFailed: true, isGone: isGone || (get(state[kind], id)?.isGone ?? false) }
    return { ...state, [kind]: set(state[kind], id, lack) }
  }

const askAgain =
  (kind: RecordKind) =>
  (state: Failed, { id }: { id: Id }) => {
    const lack = get(state[kind], id)
    return lack ? { ...state, [kind]: set(state[kind], id, { ...lack, hasFailed: false }) } : state
  }

const recover =
  (kind: RecordKind) =>
  (state: Failed, { id }: { id: Id }) =>
    get(state[kind], id) ? { ...state, [kind]: without(state[kind], [id]) } : state

export const failed = slice<Failed>(
  {
    media: {},
    users: {},
    collections: {},
    challenges: {},
    blogs: {},
    meetupEvents: {},
    communities: {},
    posts: {},
  },
  {
    [MEDIA_GET]: askAgain('media'),
    [MEDIA_FAIL]: fail('media'),
    [MEDIA_LOADED]: (state, { payload }) => recover('media')(state, payload),
    [USER_GET]: askAgain('users'),
    [USER_FAIL]: fail('users'),
    [USER_LOADED]: recover('users'),
    [COLLECTION_INFO_GET]: askAgain('collections'),
    [COLLECTION_INFO_FAIL]: fail('collections'),
    [COLLECTION_INFO_LOAD]: recover('collections'),
    [CHALLENGE_INFO_GET]: askAgain('challenges'),
    [CHALLENGE_INFO_FAIL]: fail('challenges'),
    [CHALLENGE_INFO_LOAD]: recover('challenges'),
    [BLOG_INFO_GET]: askAgain('blogs'),
    [BLOG_INFO_FAIL]: fail('blogs'),
    [BLOG_INFO_LOAD]: recover('blogs'),
    [MEETUPEVENTS_INFO_GET]: askAgain('meetupEvents'),
    [MEETUPEVENTS_INFO_FAIL]: fail('meetupEvents'),
    [MEETUPEVENTS_INFO_LOAD]: recover('meetupEvents'),
    [COMMUNITY_GET]: askAgain('communities'),
    [COMMUNITY_FAIL]: fail('communities'),
    [COMMUNITY_LOAD]: recover('communities'),
    [COMMUNITY_POST_DETAIL_GET]: askAgain('posts'),
    [COMMUNITY_POST_DETAIL_FAIL]: fail('posts'),
    [COMMUNITY_POST_DETAIL_LOAD]: recover('posts'),
  },
)

export const isFailed = (state: AppState, kind: RecordKind, id: Id) =>
  get(state.failed[kind], id)?.hasFailed ?? false

export const isGone = (state: AppState, kind: RecordKind, id: Id) =>
  get(state.failed[kind], id)?.isGone ?? false

/** The load status of a record that isn't held. A broken link may have no id. */
export function getRecordStatus(state: AppState, kind: RecordKind, id: Id): LoadStatus {
  if (!isConnected(state)) return 'offline'
  return !id || isFailed(state, kind, id) ? 'failed' : 'loading'
}
