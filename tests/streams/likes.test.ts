import {
  AUTH_OUT,
  AUTH_UPDATE,
  addToCollection,
  COMMUNITY_REACTION_INTEREST,
  curatedMedia,
  followUser,
  getSingleMedia,
  likeMedium,
  mediaResponse,
  popularMedia,
  reactToMedium,
  removeFromCollection,
} from '../../app/core/actions'
import { getItems } from '../../app/state/lists/listView'
import { getMediaById } from '../../app/state/media/media'
import { isToggleOpen } from '../../app/state/toggles'
import { getUserById } from '../../app/state/users/users'
import { type Answer, startApp } from '../app'
import { medium, page } from '../state/samples'

type App = ReturnType<typeof startApp>

const like = {
  change: likeMedium('7'),
  isOn: ({ getState }: App) => getMediaById(getState(), '7')?.liked,
  on: 'POST /api/v3/media/7/like',
  off: 'DELETE /api/v3/media/7/like',
  prompt: { mediaId: '7', icon: 'heart' },
}
const reaction = {
  change: reactToMedium('7', 'emotional'),
  isOn: ({ getState }: App) => getMediaById(getState(), '7')?.reactions?.emotional?.reacted,
  on: 'POST /api/v3/media/7/react',
  off: 'POST /api/v3/media/7/unreact',
  prompt: { mediaId: '7', icon: 'heart' },
}
const follow = {
  change: followUser('1'), // the author
  isOn: ({ getState }: App) => getUserById(getState(), '1')?.following,
  on: 'POST /api/v2/users/follow',
  off: 'DELETE /api/v2/users/follow',
  prompt: { userId: '1', icon: 'plus' },
}

const tick = {
  change: addToCollection('7', 'sea'),
  undo: removeFromCollection('7', 'sea'),
  isOn: ({ getState }: App) => getMediaById(getState(), '7')?.collection_ids?.includes('sea'),
  on: 'PUT /api/v3/collections/sea/media/7',
  off: 'DELETE /api/v3/collections/sea/media/7',
}

const silence = () => new Promise<never>(() => {})

function open(answer: Answer | ((request: string) => Answer | Promise<never>), token?: string) {
  const app = startApp({ answer, token })
  app.dispatch(mediaResponse(medium('7')))
  return app
}

describe.each([
  ['a like', like],
  ['a reaction', reaction],
  ['a follow', follow],
])('%s', (_, { change, isOn, on, prompt }) => {
  test.each([
    { answer: 204, kept: true },
    { answer: 422, kept: false },
    { answer: 'no connection' as const, kept: false },
    { answer: silence, kept: false },
  ])('shows at once and is kept: $kept on $answer', async ({ answer, kept }) => {
    const app = open(answer, 'a')
    app.dispatch(change)
    expect(isOn(app)).toBe(true)
    await app.settle(30_000)
    expect(app.requests[0]).toBe(on)
    expect(isOn(app)).toBe(kept)
  })

  test.each([
    ['the next person', false],
    ['the same one, who is back', true],
  ])('refused after the sign-out does not show to %s', async (_, isBack) => {
    const app = open(500, 'a')
    const { auth } = app.getState()
    app.dispatch(change)
    app.dispatch({ type: AUTH_OUT, noReq: true })
    if (isBack && auth) app.dispatch({ type: AUTH_UPDATE, auth })
    await app.settle()
    expect(isOn(app)).toBe(false)
  })

  test('of a visitor stays undone and asks them to sign up', () => {
    const app = open(204)
    app.dispatch(change)
    expect(isOn(app)).toBe(false)
    expect(app.requests).toEqual([])
    expect(app.getState().toggles).toMatchObject({ likeCTA: true, meta: prompt })
  })
})

const own = [
  ['a like', { ...like, undo: like.change }],
  ['a reaction', { ...reaction, undo: reaction.change }],
  ['a follow', { ...follow, undo: follow.change }],
  ['a place in a collection', tick],
] as const

describe.each(own)('%s that is undone at once', (_, { change, undo, isOn, on, off }) => {
  test.each<[Answer, Answer, boolean]>([
    [204, 204, false],
    ['no connection', 204, false],
    ['no connection', 'no connection', false],
    [204, 'no connection', true],
  ])('is followed by its opposite: %s, %s', async (first, second, stays) => {
    const answers: Record<string, Answer> = { [on]: first, [off]: second }
    const app = open((request) => answers[request] ?? 404, 'a')
    app.dispatch(change)
    app.dispatch(undo)
    expect(isOn(app)).toBe(false)
    // On a slow line, the second could overtake the first.
    expect(app.requests).toEqual([on])
    await app.settle()
    expect(app.requests.slice(0, 2)).toEqual([on, off])
    expect(isOn(app)).toBe(stays)
  })

  test('and then done again is asked for once', async () => {
    const app = open((request) => (request.startsWith('GET') ? 404 : 204), 'a')
    for (const press of [change, undo, change]) app.dispatch(press)
    await app.settle()
    expect(app.requests.filter((request) => !request.startsWith('GET'))).toEqual([on])
    expect(isOn(app)).toBe(true)
  })
})

describe.each([
  ['the feed', curatedMedia()],
  ['a list', popularMedia()],
])('a page of %s that was asked for before', (_, get) => {
  test.each(own)('leaves %s as it is', async (_, { change, isOn }) => {
    const answers: Answer[] = [page([medium('7')])]
    const app = open((request) => (request.startsWith('GET') ? (answers.pop() ?? 404) : 204), 'a')
    app.dispatch(get)
    app.dispatch(change)
    await app.settle()
    expect(answers).toEqual([])
    expect(isOn(app)).toBe(true)
  })
})

test.each(own)('%s outlasts a page that was read while it was undone', async (_, choice) => {
  const { change, undo, isOn } = choice
  let arrive = (_: Answer) => {}
  const list = new Promise<Answer>((resolve) => {
    arrive = resolve
  })
  const app = open((request) => (request.includes('popular') ? list : 204), 'a')
  app.dispatch(change)
  await app.settle()
  for (const action of [undo, popularMedia(), change]) app.dispatch(action)
  await app.settle()
  arrive(page([medium('7')]))
  await app.settle()
  expect(getItems(app.getState(), 'popularMedia')).toEqual(['7'])
  expect(isOn(app)).toBe(true)
})

test.each([
  ['a list', popularMedia()],
  ['its photo', getSingleMedia('7')],
])('a like outlasts %s that is answered before it, and is taken back', async (_, get) => {
  const answer = (request: string) => {
    if (request === like.on) return silence()
    return request.includes('popular') ? page([medium('7')]) : { data: medium('7') }
  }
  const app = open(answer, 'a')
  app.dispatch(likeMedium('7'))
  app.dispatch(get)
  await app.settle()
  expect(like.isOn(app)).toBe(true)
  await app.settle(30_000)
  expect(like.isOn(app)).toBe(false)
})

test('a like stored after the sign-out is none of the next person', async () => {
  const app = open(204, 'a')
  app.dispatch(likeMedium('7'))
  app.dispatch(likeMedium('7'))
  app.dispatch({ type: AUTH_OUT, noReq: true })
  await app.settle()
  expect(app.requests).toEqual([like.on])
  expect(app.getState().myLikes.pages).toEqual({})
})

test.each([
  [undefined, false],
  ['a', true],
])('who reacted is shown to members only: %s', (token, isOpen) => {
  const app = open(204, token)
  app.dispatch({ type: COMMUNITY_REACTION_INTEREST, id: '7', meta: { variant: 'emotional' } })
  expect(isToggleOpen(app.getState(), 'reactions')).toBe(isOpen)
})
