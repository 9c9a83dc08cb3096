import {
  BLOG_INFO_FAIL,
  BLOG_INFO_GET,
  BLOG_INFO_LOAD,
  CHALLENGE_INFO_FAIL,
  CHALLENGE_INFO_GET,
  CHALLENGE_INFO_LOAD,
  CHALLENGE_PHOTOGRAPHERS_FAIL,
  CHALLENGE_PHOTOGRAPHERS_GET,
  CHALLENGE_PHOTOGRAPHERS_LOAD,
  CHALLENGE_PRIZES_FAIL,
  CHALLENGE_PRIZES_GET,
  CHALLENGE_PRIZES_LOAD,
  CHALLENGE_WINNER_FAIL,
  CHALLENGE_WINNER_GET,
  CHALLENGE_WINNER_LOAD,
  COLLECTION_INFO_FAIL,
  COLLECTION_INFO_GET,
  COLLECTION_INFO_LOAD,
  COMMUNITY_FAIL,
  COMMUNITY_GET,
  COMMUNITY_LOAD,
  COMMUNITY_POST_DETAIL_FAIL,
  COMMUNITY_POST_DETAIL_GET,
  COMMUNITY_POST_DETAIL_LOAD,
  type Keyed,
  MEETUPEVENTS_INFO_FAIL,
  MEETUPEVENTS_INFO_GET,
  MEETUPEVENTS_INFO_LOAD,
  type TypeWith,
  toAction,
} from '../core/actions'
import { many, one, type Read } from '../core/requests/bodies'
import { path } from '../core/requests/template'
import type { Stream } from '../core/stream'
import { createDetailStream, type ResultOf } from './detailStream'

const detail = <Get extends TypeWith<Keyed>>(
  template: string,
  get: Get,
  load: ResultOf<Get, 'load'>,
  fail: ResultOf<Get, 'fail'>,
  read: Read<object> = one,
) =>
  createDetailStream({
    get,
    read,
    getPath: ({ id }) => path(template, { id }),
    onLoad: (payload, { id }) => toAction(load, { id, payload }),
    onFail: ({ isGone }, { id }) => toAction(fail, { id, isGone }),
  })

/** Each loads one record, or a part of it. After a failure the held one stays, unless the service no longer has it. */
const details = [
  detail('/api/v3/blog_posts/:id', BLOG_INFO_GET, BLOG_INFO_LOAD, BLOG_INFO_FAIL),
  detail('/api/v3/challenges/:id', CHALLENGE_INFO_GET, CHALLENGE_INFO_LOAD, CHALLENGE_INFO_FAIL),
  detail(
    '/api/v3/challenges/:id/photographers',
    CHALLENGE_PHOTOGRAPHERS_GET,
    CHALLENGE_PHOTOGRAPHERS_LOAD,
    CHALLENGE_PHOTOGRAPHERS_FAIL,
    many,
  ),
  detail(
    '/api/v3/challenges/:id/prizes',
    CHALLENGE_PRIZES_GET,
    CHALLENGE_PRIZES_LOAD,
    CHALLENGE_PRIZES_FAIL,
    many,
  ),
  detail(
    '/api/v3/challenges/:id/media/winner',
    CHALLENGE_WINNER_GET,
    CHALLENGE_WINNER_LOAD,
    CHALLENGE_WINNER_FAIL,
    many,
  ),
  detail(
    '/api/v2/collections/:id',
    COLLECTION_INFO_GET,
    COLLECTION_INFO_LOAD,
    COLLECTION_INFO_FAIL,
  ),
  detail('/api/v3/communities/:id', COMMUNITY_GET, COMMUNITY_LOAD, COMMUNITY_FAIL),
  detail(
    '/api/v3/posts/:id',
    COMMUNITY_POST_DETAIL_GET,
    COMMUNITY_POST_DETAIL_LOAD,
    COMMUNITY_POST_DETAIL_FAIL,
  ),
  detail(
    '/api/v3/events/:id',
    MEETUPEVENTS_INFO_GET,
    MEETUPEVENTS_INFO_LOAD,
    MEETUPEVENTS_INFO_FAIL,
  ),
]

const detailsStream: Stream = (...app) => {
  for (const load of details) load(...app)
}

export default detailsStream
