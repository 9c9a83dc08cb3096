import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import {
  type Action,
  AUTH_OK,
  back,
  blockUser,
  navigate,
  REHYDRATE,
  storeDimensions,
} from '../../app/core/actions'
import type { FlatUser } from '../../app/core/api'
import { askBackListeners } from '../../app/platform/backListeners'
import UserScreen from '../../app/profile/UserScreen'
import { type Answer, startApp } from '../app'
import { OpenScreens } from '../OpenScreens'
import { currentUser, flatUser, medium, page, post, user } from '../state/samples'

jest.mock('../../app/platform/haptics', () => ({ playHaptic: jest.fn() }))

type Options = { token?: string; answer?: (request: string) => Answer | undefined }

async function open(
  params: { id: string; tab?: string },
  people: Readonly<Record<string, Partial<FlatUser> & { canViewPosts?: boolean }>>,
  { token, answer }: Options = {},
) {
  const app = startApp({
    token,
    answer(request) {
      const [, id = ''] = /^GET .*\/users\/(\d+)$/.exec(request) ?? []
      const { canViewPosts = false, ...fields } = people[id] ?? {}
      const meta = { policy: { can_view_posts: canViewPosts } }
      return answer?.(request) ?? (people[id] ? { data: { ...user(id, fields), meta } } : 404)
    },
  })
  const go = async (...actions: readonly Action[]) => {
    for (const action of actions) await act(async () => void app.dispatch(action))
    await app.settle()
  }
  await go({ type: REHYDRATE, payload: {} }, storeDimensions({ width: 390, height: 844 }))
  await go(navigate('Home'))
  render(
    <Provider store={app}>
      <OpenScreens name="User" Screen={UserScreen} />
    </Provider>,
  )
  await go(navigate('User', params))
  const press = async (name: string) => {
    fireEvent.press(screen.getByRole('button', { name }))
    await go()
  }
  const goBack = async () => {
    let isTaken = false
    await act(async () => {
      isTaken = askBackListeners()
    })
    await go()
    return isTaken
  }
  return { ...app, go, press, goBack }
}

const getTab = () => screen.getByRole('tab', { selected: true }).props['accessibilityLabel']

test('people open over the last one, and each step back shows the one before as it was', async () => {
  const people = { 2: { bio: 'Second' }, 3: { bio: 'Third' } }
  const { go, goBack } = await open({ id: '2' }, people)
  await go(navigate('User', { id: '3', tab: 'stats' }))
  expect(screen.getByText('Third')).toBeTruthy()
  expect(getTab()).toBe('Statistics')

  await go(navigate('Media', { id: '1' }))
  expect(await goBack()).toBe(false)
  await go(back())
  expect(getTab()).toBe('Statistics')

  await goBack()
  expect(screen.getByText('Second')).toBeTruthy()
  expect(getTab()).toBe('Collections 2')
  await goBack()
  expect(screen.getByText('On Home')).toBeTruthy()
})

test('whoever joins sees more of the members shown before, too', async () => {
  const people = { 2: { media_count: 1, canViewPosts: false }, 3: { media_count: 1 } }
  const { go, goBack } = await open({ id: '2' }, people)
  expect(screen.queryByRole('tab', { name: 'Posts' })).toBeNull()
  await go(navigate('User', { id: '3' }))
  people[2].canViewPosts = true
  const auth = { id: '1', token: 'a', expires: '', providerId: 0 }
  await go({ type: AUTH_OK, payload: currentUser({ max: 9, remaining: 9 }), auth })
  await goBack()
  expect(screen.getByRole('tab', { name: 'Posts' })).toBeTruthy()
})

test.each([
  { who: 'someone with media', fields: { media_count: 1500 }, tab: 'Media 1.5k', count: 3 },
  { who: 'someone without', fields: { collections_count: 3 }, tab: 'Collections 5', count: 3 },
  { who: 'a writer', fields: { media_count: 1, canViewPosts: true }, tab: 'Media 1', count: 4 },
])('the first tab of $who is $tab, among $count', async ({ fields, tab, count }) => {
  await open({ id: '2' }, { 2: fields })
  expect(getTab()).toBe(tab)
  expect(screen.getAllByRole('tab')).toHaveLength(count)
})

test.each<[string, Answer, string]>([
  [
    'who has posted nothing',
    { ...page([]), pagination: { current_page: 1, total_pages: 1, total_results: 0 } },
    'Collections 2',
  ],
  ['whose posts did not come', 500, 'Posts'],
])('the posts tab of a member %s', async (_, posts, tab) => {
  const { go } = await open(
    { id: '2' },
    { 2: { media_count: 1, canViewPosts: true } },
    { token: 'a', answer: (request) => (request.includes('/posts') ? posts : undefined) },
  )
  fireEvent.press(screen.getByRole('tab', { name: 'Posts' }))
  await go()
  expect(getTab()).toBe(tab)
})

test('the page of a blocked member says so in place of media and posts, and loads no more of them', async () => {
  const people = { 2: { media_count: 99, canViewPosts: true } }
  const answer = (request: string) => {
    if (request.includes('/posts')) return page([post('21', { author: user('2') })], 1, 99)
    const own = medium('11', { user: flatUser('2') })
    return request.includes('/media/recent') ? page([own], 1, 99) : undefined
  }
  const { go, requests } = await open({ id: '2' }, people, { token: 'a', answer })
  await go(blockUser('2'))
  requests.length = 0
  for (const name of [/^Media/, /^Posts/]) {
    fireEvent.press(screen.getByRole('tab', { name }))
    await go()
    expect(screen.getByText(/^You won’t see/)).toBeTruthy()
  }
  expect(requests).toEqual([])
})

test('nobody follows, blocks or reports themselves', async () => {
  const { go } = await open({ id: '2' }, { 1: {}, 2: {} }, { token: 'a' })
  const names = ['Follow', 'What would you like to do?']
  const getShown = () => names.filter((name) => screen.queryByRole('button', { name }))
  expect(getShown()).toEqual(names)
  await go(navigate('User', { id: '1' }))
  expect(getShown()).toEqual([])
})

test('a member who cannot be had is no one to follow, and can be asked for again', async () => {
  const answers: Answer[] = [500]
  const { press } = await open(
    { id: '2' },
    { 2: { bio: 'Here' } },
    { answer: (request) => (request.endsWith('/users/2') ? answers.shift() : undefined) },
  )
  expect(screen.getByRole('alert')).toBeTruthy()
  expect(screen.queryByRole('button', { name: 'Follow' })).toBeNull()
  await press('Try again')
  expect(screen.getByText('Here')).toBeTruthy()
})

test('who has reported a member leaves the profile', async () => {
  const answer = (request: string) => (request.startsWith('POST') ? 204 : undefined)
  const { press } = await open({ id: '2' }, { 2: {} }, { token: 'a', answer })
  for (const name of ['What would you like to do?', 'Report Ada Berg', 'Report', 'Done'])
    await press(name)
  expect(screen.getByText('On Home')).toBeTruthy()
})

test('the likes stand before the collections, and featured uploads where there are some', async () => {
  const answer = (request: string) => {
    if (request.includes('/likes')) return page([medium('11')])
    return request.includes('/featured_uploads') ? page([]) : undefined
  }
  const { go } = await open({ id: '2' }, { 2: {} }, { answer })
  expect(screen.queryByText('Featured Uploads')).toBeNull()
  fireEvent.press(screen.getByText('Likes'))
  await go()
  expect(screen.getByText('On UserLikes')).toBeTruthy()
})
