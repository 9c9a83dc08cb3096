import {
  AUTH_OUT,
  AUTH_UPDATE,
  COMMUNITY_LOAD,
  COMMUNITY_POST_DETAIL_FAIL,
  COMMUNITY_POST_DETAIL_GET,
  COMMUNITY_POST_DETAIL_LOAD,
  MEETUPEVENTS_CALENDAR_SET,
  MEETUPEVENTS_JOIN,
  MEETUPEVENTS_LOAD,
  MY_COMMUNITIES_LOAD,
  POST_COMMENT_REPLIES_LOAD,
  POST_COMMENT_REPLIES_REMOVE,
  POST_COMMENTS_INC,
  POST_COMMENTS_LOAD,
  SETTINGS_CHANGE,
} from '../../app/core/actions'
import type { Community, MeetupEvent } from '../../app/core/api'
import { getCommentById } from '../../app/state/community/commentDetails'
import { getFeaturedCommunities } from '../../app/state/community/connectCommunityFeed'
import { getPostById } from '../../app/state/community/postDetails'
import { getMeetupEventById } from '../../app/state/events/meetupEventDetails'
import { after, comment, page, post } from './samples'

const loadPost = {
  type: COMMUNITY_POST_DETAIL_LOAD,
  id: '5',
  payload: { data: post('5', { comments_count: 1 }) },
} as const
const loadComments = (ids: string[], number: number) =>
  ({
    type: POST_COMMENTS_LOAD,
    payload: page(
      ids.map((id) => comment(id)),
      number,
    ),
    meta: { id: '5' },
  }) as const

test('a post is loading until it is there or has failed', () => {
  const asked = after([{ type: COMMUNITY_POST_DETAIL_GET, id: '5' }])
  expect(getPostById(asked, '5')).toEqual({ loading: true })
  expect(getPostById(after([loadPost], asked), '5')).toMatchObject({
    loading: false,
    attributes: { author: '1' },
  })
  const failed = after([{ type: COMMUNITY_POST_DETAIL_FAIL, id: '5' }], asked)
  expect(getPostById(failed, '5')).toEqual({ loading: false })
})

test('the newest comment stands under its post, also after older ones were loaded', () => {
  const state = after([loadPost, loadComments(['30', '20'], 1), loadComments(['10'], 2)])
  expect(getPostById(state, '5')?.attributes?.highlighted_comment).toBe('30')
})

test('a deleted reply lowers both counts, never below zero, and a new list sets them right', () => {
  const remove = {
    type: POST_COMMENT_REPLIES_REMOVE,
    id: '31',
    meta: { id: '30', post_id: '5' },
  } as const
  const replies = {
    type: POST_COMMENT_REPLIES_LOAD,
    payload: page([comment('31')]),
    meta: { id: '30' },
  } as const
  const replied = after([loadPost, loadComments(['30'], 1), replies])
  expect(getCommentById(replied, '30')?.attributes).toMatchObject({
    replies_count: 1,
    highlighted_reply: '31',
  })

  const deleted = after([remove, remove], replied)
  expect(getCommentById(deleted, '31')).toBeUndefined()
  expect(getCommentById(deleted, '30')?.attributes.replies_count).toBe(0)
  expect(getPostById(deleted, '5')?.attributes?.comments_count).toBe(0)

  const refused = after([{ type: POST_COMMENTS_INC, id: '5' }, replies], deleted)
  expect(getCommentById(refused, '30')?.attributes.replies_count).toBe(1)
  expect(getPostById(refused, '5')?.attributes?.comments_count).toBe(1)
})

test('loading the meetups again forgets what the host took away, but neither the place nor the calendar entry', () => {
  const load = (attributes: object) => {
    const meetup = {
      id: '3',
      type: 'events',
      attributes,
      relationships: { organizers: { data: [] } },
      meta: { policy: { check_in_user: true } },
    } as unknown as MeetupEvent // as the service sends it to visitors
    return { type: MEETUPEVENTS_LOAD, payload: page([meetup]), meta: {} } as const
  }
  const state = after([
    load({ title: 'Walk', end_at: '2026-01-05T06:00:00Z' }),
    { type: MEETUPEVENTS_JOIN, id: '3' },
    { type: MEETUPEVENTS_CALENDAR_SET, id: '3', meta: { reference: 'entry' } },
    load({ title: 'Walk' }),
  ])
  expect(getMeetupEventById(state, '3')).not.toHaveProperty('end_at')
  expect(getMeetupEventById(state, '3')).toMatchObject({
    joined: true,
    calendarRef: 'entry',
    isHost: true,
  })
  expect(getMeetupEventById(after([{ type: AUTH_OUT }], state), '3')).toMatchObject({
    joined: false,
    calendarRef: 'entry',
  })
})

const community = (id: string, isOpen: boolean): Community => ({
  id,
  type: 'community',
  attributes: { name: '', slug: '' },
  relationships: { community_managers: { data: [] } },
  meta: { policy: { '1024_community_experience': isOpen, can_create_post: true } },
})

test.each([
  { open: ['a', 'b'], closed: [], chosen: null, expected: 'a' },
  { open: ['a', 'b'], closed: [], chosen: 'b', expected: 'b' },
  { open: ['a', 'b'], closed: ['c'], chosen: 'c', expected: 'a' },
  { open: [], closed: ['a'], chosen: 'c', expected: 'c' },
])('of the open communities $open, with $chosen chosen before, $expected is shown', (row) => {
  const communities = [
    ...row.closed.map((id) => community(id, false)),
    ...row.open.map((id) => community(id, true)),
  ]
  const state = after([
    { type: SETTINGS_CHANGE, field: 'myCommunityId', value: row.chosen },
    { type: MY_COMMUNITIES_LOAD, payload: page(communities), meta: {} },
  ])
  expect(state.settings.myCommunityId).toBe(row.expected)
})

test('a member has the feeds of the open communities that they joined, in the order of their numbers', () => {
  const communities = [community('10', true), community('9', true), community('8', false)]
  const state = after([
    { type: AUTH_UPDATE, auth: { token: 'a', id: '1', providerId: -1, expires: '' } },
    { type: COMMUNITY_LOAD, id: '7', payload: { data: community('7', true) } },
    { type: MY_COMMUNITIES_LOAD, payload: page(communities), meta: {} },
  ])
  expect(getFeaturedCommunities(state).map(({ id }) => id)).toEqual(['9', '10'])
  expect(getFeaturedCommunities({ ...state, auth: null })).toEqual([])
})
