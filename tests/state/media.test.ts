import {
  AUTH_OUT,
  COLLECTION_MEDIA_ADD,
  COLLECTION_MEDIA_REMOVE,
  COMMUNITY_POST_DETAIL_LOAD,
  COMMUNITY_POSTS_LOAD,
  followUser,
  likeMedium,
  MEDIA_LOADED_MULTI,
  MEDIA_REACTIONS_TECHNICAL_LOAD,
  reactToMedium,
  USER_LOADED,
  USER_LOADED_BULK,
} from '../../app/core/actions'
import type { MediumAttributes, Video } from '../../app/core/api'
import { getCommentById } from '../../app/state/community/commentDetails'
import { getPostById } from '../../app/state/community/postDetails'
import { getMediaById } from '../../app/state/media/media'
import { toMediaRecord } from '../../app/state/media/mediaRecord'
import { getUserById } from '../../app/state/users/users'
import { after, comment, flatUser, medium, page, post, user } from './samples'

const loadMedia = (...media: ReturnType<typeof medium>[]) =>
  ({ type: MEDIA_LOADED_MULTI, payload: page(media) }) as const

const people = { type: USER_LOADED_BULK, payload: page([user('1')]) } as const
const loaded = after([loadMedia(medium('7')), people])

test('a like, a reaction and a follow flip, and their undo takes them back even when it comes first', () => {
  const flips = [likeMedium('7'), reactToMedium('7', 'technical'), followUser('1')]
  const undos = flips.map((flip) => ({ ...flip, undo: true }) as const)

  const flipped = after(flips, loaded)
  expect(getMediaById(flipped, '7')).toMatchObject({
    liked: true,
    reactions: { technical: { reacted: true, count: 4 } },
  })
  expect(getUserById(flipped, '1')?.following).toBe(true)

  for (const actions of [
    [...flips, ...undos],
    [...undos, ...flips],
  ]) {
    const back = after(actions, loaded)
    const choices = expect.any(Number)
    expect(getMediaById(back, '7')).toEqual({ ...getMediaById(loaded, '7'), choices })
    expect(getUserById(back, '1')).toEqual({ ...getUserById(loaded, '1'), choices })
  }
})

test.each([
  ['a like', likeMedium('8')],
  ['a reaction', reactToMedium('constructor', 'technical')],
  ['a follow', followUser('8')],
  ['a collection', { type: COLLECTION_MEDIA_ADD, id: '8', meta: { id: 'c' } } as const],
  [
    'a count',
    { type: MEDIA_REACTIONS_TECHNICAL_LOAD, payload: page([]), meta: { id: '8' } } as const,
  ],
])('%s of something unknown changes no record', (_, action) => {
  const { media, users } = after([action], loaded)
  expect(media).toBe(loaded.media)
  expect(users.groups).toBe(loaded.users.groups)
})

test('the next person on this device sees none of the marks of the one before', () => {
  const marks = [
    likeMedium('7'),
    reactToMedium('7', 'technical'),
    followUser('1'),
    { type: COLLECTION_MEDIA_ADD, id: '7', meta: { id: 'c' } } as const,
  ]
  const state = after([...marks, { type: AUTH_OUT }], loaded)
  expect(getMediaById(state, '7')).toMatchObject({
    liked: false,
    collection_ids: [],
    reactions: { technical: { reacted: false, count: 4 } },
  })
  expect(getUserById(state, '1')?.following).toBe(false)
})

test('what is loaded again unchanged stays the identical record', () => {
  const again = after([loadMedia(medium('7'), medium('8'))], loaded)
  expect(getMediaById(again, '7')).toBe(getMediaById(loaded, '7'))
  expect(getMediaById(again, '8')).toBeDefined()
  expect(after([loadMedia(medium('7'))], loaded).media).toBe(loaded.media)
})

describe('a load lays over what is held', () => {
  const held = toMediaRecord(medium('7'))
  const { user: _, ...authorless } = medium('7').attributes
  const clip = { src: 'clip', thumbnail: { small: '', medium: '', large: '' } }
  const video = (fields: object) => {
    const { image, main_color, ...attributes } = medium('7').attributes
    return { ...medium('7'), attributes: { ...attributes, video: fields as Video['video'] } }
  }
  const uploaded = toMediaRecord(
    video({ src: 'file', thumbnail: { small: 'f', medium: 'f', large: 'f' } }),
  )

  test.each([
    ['the main colour becomes a text', {}, held, { color: '#000005' }],
    ['the author stays', authorless, held, { user: '1' }],
    ['renditions stay', { image: { small: 'new' } }, held, { image: { small: 'new', large: 'l' } }],
    ['the size stays', { width: undefined, height: undefined }, held, { width: 40, height: 30 }],
    [
      "the file's own thumbnail stays until there is another",
      video(clip).attributes,
      uploaded,
      { video: { src: 'clip', thumbnail: { medium: 'f' } } },
    ],
  ])('%s', (_, attributes, before, expected) => {
    // The service leaves out what its types promise.
    const answer = { ...medium('7'), attributes: attributes as MediumAttributes }
    expect(toMediaRecord(answer, before)).toMatchObject(expected)
  })
})

test('a medium leaves a collection however often it was added', () => {
  const add = { type: COLLECTION_MEDIA_ADD, id: '7', meta: { id: 'c' } } as const
  const added = after([add, add], loaded)
  expect(getMediaById(added, '7')?.collection_ids).toContain('c')
  const removed = after([{ ...add, type: COLLECTION_MEDIA_REMOVE }], added)
  expect(getMediaById(removed, '7')?.collection_ids).toEqual([])
})

const attachment = {
  id: 'a',
  type: 'attachments',
  attributes: { attachment_type: 'medium', medium: medium('9') },
} as const
const newest = comment('3', { author: user('4', { first_name: 'Eve' }), attachments: [attachment] })
const written = post('5', { media: [medium('8')], highlighted_comment: newest })

test.each([
  ['a feed', { type: COMMUNITY_POSTS_LOAD, payload: page([written]), meta: { id: '1' } }],
  ['a link', { type: COMMUNITY_POST_DETAIL_LOAD, payload: { data: written }, id: '5' }],
] as const)('from %s, a post brings its people, media and comments, each held once', (_, load) => {
  const state = after([load])
  expect(getPostById(state, '5')?.attributes).toMatchObject({
    author: '1',
    media: ['8'],
    highlighted_comment: '3',
  })
  expect(getCommentById(state, '3')?.attributes).toMatchObject({
    author: '4',
    mediaAttachments: ['9'],
  })
  expect(getUserById(state, '4')?.first_name).toBe('Eve')
  expect(getMediaById(state, '8')).toBeDefined()
  expect(getMediaById(state, '9')).toBeDefined()
})

test('an author in a list of media is laid over the profile that is held', () => {
  const profile = { ...user('1'), meta: { policy: { can_view_posts: true } } }
  const state = after([
    { type: USER_LOADED, id: '1', payload: profile },
    loadMedia(medium('8', { user: flatUser('1', { first_name: 'Eve' }) })),
  ])
  expect(getUserById(state, '1')).toMatchObject({ first_name: 'Eve', can_view_posts: true })
})
