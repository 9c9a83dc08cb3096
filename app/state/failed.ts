import {
  BLOG_INFO_FAIL,
  BLOG_INFO_LOAD,
  CHALLENGE_INFO_FAIL,
  CHALLENGE_INFO_LOAD,
  COLLECTION_INFO_FAIL,
  COLLECTION_INFO_LOAD,
  MEDIA_FAIL,
  MEDIA_LOADED,
  MEETUPEVENTS_INFO_FAIL,
  MEETUPEVENTS_INFO_LOAD,
  USER_FAIL,
  USER_LOADED,
} from '../core/actions'
import type { Id } from '../core/api'
import type { AppState } from '.'
import { type ByKey, get, set } from './records'
import { slice } from './slice'

type Kind = 'media' | 'users' | 'collections' | 'challenges' | 'blogs' | 'meetupEvents'

/** The records whose last load failed. */
export type Failed = Readonly<Record<Kind, ByKey<boolean>>>

const fail =
  (kind: Kind) =>
  (state: Failed, { id }: { id?: Id }) =>
    id ? { ...state, [kind]: set(state[kind], id, true) } : state

const recover =
  (kind: Kind) =>
  (state: Failed, { id }: { id: Id }) =>
    get(state[kind], id) ? { ...state, [kind]: set(state[kind], id, false) } : state

export const failed = slice<Failed>(
  { media: {}, users: {}, collections: {}, challenges: {}, blogs: {}, meetupEvents: {} },
  {
    [MEDIA_FAIL]: fail('media'),
    [MEDIA_LOADED]: (state, { payload }) => recover('media')(state, payload),
    [USER_FAIL]: fail('users'),
    [USER_LOADED]: recover('users'),
    [COLLECTION_INFO_FAIL]: fail('collections'),
    [COLLECTION_INFO_LOAD]: recover('collections'),
    [CHALLENGE_INFO_FAIL]: fail('challenges'),
    [CHALLENGE_INFO_LOAD]: recover('challenges'),
    [BLOG_INFO_FAIL]: fail('blogs'),
    [BLOG_INFO_LOAD]: recover('blogs'),
    [MEETUPEVENTS_INFO_FAIL]: fail('meetupEvents'),
    [MEETUPEVENTS_INFO_LOAD]: recover('meetupEvents'),
  },
)

export const isFailed = (state: AppState, kind: Kind, id: Id) =>
  get(state.failed[kind], id) ?? false
