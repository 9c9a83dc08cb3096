/*
 * Draws the community feed of Home with its filter, and checks what it asks the service for, what
 * it shows and what it reports. A feed is made of two requests, one for pinned posts and one for
 * the others, joined into one list. `open` returns helpers that change the filter or the focus and
 * settle afterwards. The tests then read three records: the request log, the screen and the calls
 * of the replaced `trackEvent`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { AccessibilityInfo, FlatList, RefreshControl } from 'react-native'
import { Provider } from 'react-redux'
import {
  type FeedFilter,
  homeFilterChange,
  navigate,
  SETTINGS_CHANGE,
} from '../../app/core/actions'
import { trackEvent } from '../../app/core/analytics/track'
import { FocusContext } from '../../app/core/navigation/focus'
import { getActiveRoute } from '../../app/core/navigation/state'
import { CommunityPosts, CommunitySelectors } from '../../app/search/HomeCommunity'
import { type Answer, startApp } from '../app'
import { medium, page, post, user } from '../state/samples'

jest.mock('../../app/core/analytics/track', () => ({
  ...jest.requireActual('../../app/core/analytics/track'),
  trackEvent: jest.fn(),
}))

const pinned = page([post('1', { pinned: true, description: 'Rules' })])
const all = page([
  post('2', {
    description: 'Three days at sea',
    author: user('2'),
    media: ['70', '71', '72'].map((id) => medium(id, { title: `Wave ${id}` })),
  }),
  post('3', { description: 'And a long way home' }),
])
/**
 * Repeats the pinned post among the followed ones, so the feed has to drop the second copy.
 */
const followed = page([...pinned.data, post('4', { description: 'From a friend' })])

/**
 * The order of the checks matters: the request for followed posts also contains `/posts` and would
 * get the general answer if that came first.
 */
const serve = (request: string): Answer => {
  if (request.includes('pinned=true')) return pinned
  if (request.includes('followed=posts')) return followed
  return request.includes('/posts') ? all : 404
}

/** Home shows the community 10 to a member who uses a screen reader. */
async function open(
  answer: (request: string) => Answer = serve,
  setScrollRef: (list: unknown) => void = () => {},
) {
  // The answer comes as a promise, so the feed learns of the screen reader only after the first
  // drawing.
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true)
  const app = startApp({ answer, token: 'a' })
  app.dispatch({ type: SETTINGS_CHANGE, field: 'myCommunityId', value: '10' })
  const draw = (isFocused: boolean) => (
    <Provider store={app}>
      <FocusContext value={isFocused}>
        <CommunitySelectors />
        <CommunityPosts
          style={{ paddingTop: 90 }}
          onScroll={() => {}}
          setScrollRef={setScrollRef}
        />
      </FocusContext>
    </Provider>
  )
  const { rerender } = render(draw(true))
  await app.settle()
  // `splice(0)` empties the log as it reads it, so each call returns the requests for posts since
  // the one before, and drops the others.
  const getAsked = () => app.requests.splice(0).filter((request) => request.includes('/posts'))
  const choose = async (filter: FeedFilter) => {
    act(() => void app.dispatch(homeFilterChange(filter)))
    await app.settle()
  }
  // Focus changes by drawing the same tree again, which keeps the list and its state.
  const focus = async (isFocused: boolean) => {
    rerender(draw(isFocused))
    await app.settle()
  }
  return { ...app, choose, focus, getAsked }
}

/**
 * Labels are JSON strings; they are parsed here so that the tests can compare fields whatever
 * their order.
 */
const getReports = (category: string) =>
  jest
    .mocked(trackEvent)
    .mock.calls.filter(([event]) => event.category === category)
    .map(([{ label }]) => JSON.parse(String(label)))
beforeEach(() => jest.mocked(trackEvent).mockClear())

/**
 * Compared as whole strings, so the order of the parameters counts. A feed that is opened has no
 * page in its second request, while a refresh adds `&page=1`.
 */
const pinnedPath = 'GET /api/v3/posts?pinned=true&community_id=10&per_page=4&page=1'
const allPath = 'GET /api/v3/posts?pinned=false&community_id=10'
const followedPath = 'GET /api/v3/posts?community_id=10&followed=posts'

test('each filter asks anew, also for a feed that is held, and shows each post once', async () => {
  const { choose, getAsked } = await open()
  expect(getAsked()).toEqual([pinnedPath, allPath])

  await choose('following')
  expect(getAsked()).toEqual([pinnedPath, followedPath])
  // Post 1 came in both answers and still shows once.
  expect(screen.getAllByText('Rules')).toHaveLength(1)
  expect(screen.getByText('From a friend')).toBeTruthy()

  await choose('all')
  // The posts of this filter were loaded at the start, and are asked for again all the same.
  expect(getAsked()).toEqual([pinnedPath, allPath])
  expect(screen.queryByText('From a friend')).toBeNull()
})

test('Home hears of each feed that begins at its top, and of no other drawing', async () => {
  const lists = jest.fn()
  // React also calls a ref with null when a list goes away; the check leaves those calls out of
  // the count.
  const { choose, dispatch, focus, settle } = await open(serve, (list) => list && lists())
  // Losing focus draws the feed again without a new list, so the count stays at one. Another
  // filter and another community each bring a new one.
  await focus(false)
  expect(lists).toHaveBeenCalledTimes(1)
  await choose('following')
  expect(lists).toHaveBeenCalledTimes(2)
  act(() => void dispatch({ type: SETTINGS_CHANGE, field: 'myCommunityId', value: '11' }))
  await settle()
  expect(lists).toHaveBeenCalledTimes(3)
})

test('a feed that failed says so, and can be asked for again, with its pinned posts', async () => {
  let answer = (_: string): Answer => 403
  // The wrapper looks up `answer` at each request; passing the variable itself would keep the
  // failing function after the change below.
  const { settle } = await open((request) => answer(request))
  answer = serve
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }))
  await settle()
  // One press has to repeat both requests: this text comes from the pinned posts, the next from
  // the others.
  expect(screen.getByText('Rules')).toBeTruthy()
  expect(screen.getByText('And a long way home')).toBeTruthy()
})

test('pinned posts show in a community without others, but not in place of people to follow', async () => {
  const { choose } = await open((request) =>
    request.includes('pinned=true') ? serve(request) : page([]),
  )
  expect(screen.getByText('Rules')).toBeTruthy()
  // Under this filter an empty feed gives its place to people to follow, and the pinned post must
  // not stand there.
  await choose('following')
  expect(screen.queryByText('Rules')).toBeNull()
})

test('that there is nobody to follow is reported when it shows, not when another screen covers it', async () => {
  const { choose, dispatch } = await open(() => page([]))
  await choose('following')
  // Another route becomes active while the feed stays drawn; a second report here would make the
  // list below too long.
  act(() => void dispatch(navigate('Notifications')))
  expect(getReports('feed_filter_empty')).toEqual([
    { community_id: '10', feed_filter: 'following' },
  ])
})

test('a post that lost its media, its author and its community stands among the others', async () => {
  // Three kinds of loss in one post: null in place of a record, null inside the media list, and a
  // medium with an id but no attributes.
  const lost = {
    author: null,
    community: null,
    media: [null, { id: '70', type: 'media' as const }],
  }
  const odd = page([post('5', { ...lost, description: 'All gone' }), ...all.data])
  await open((request) => (request.includes('pinned=false') ? odd : serve(request)))
  expect(screen.getByText(/All gone/)).toBeTruthy()
  expect(screen.getByText('And a long way home')).toBeTruthy()
})

test('a pull refreshes the feed that shows, and so does a button; further ones wait', async () => {
  const { settle, choose, getAsked } = await open()
  await choose('following')
  // Throws away the requests made so far, so the next reading holds those of the refresh alone.
  getAsked()
  const pull = () => act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh())
  await pull()
  // The first pull is still being answered, so this one adds no requests.
  await pull()
  await settle()
  expect(getAsked()).toEqual([pinnedPath, `${followedPath}&page=1`])
  // A further refresh is ignored for a while after the last one; this wait lets the button work
  // again.
  await settle(2000)
  // Set on the prototype, because the list already exists and its instance is out of reach here.
  const scrollTo = jest.spyOn(FlatList.prototype, 'scrollToOffset')
  fireEvent.press(screen.getByRole('button', { name: 'Refresh' }))
  await settle()
  expect(getAsked()).toEqual([pinnedPath, `${followedPath}&page=1`])
  expect(scrollTo).toHaveBeenCalledWith({ offset: 0, animated: false })
})

// `index` counts rows of the whole list, and `position` counts within pinned or other posts. Post
// 3 is the third row, index 2, but the second of the posts that aren't pinned, position 1.
test.each([
  { text: 'Rules', index: 0, position: 0 },
  { text: 'And a long way home', index: 2, position: 1 },
])('"$text" opens, and pinned posts are counted for themselves', async (row) => {
  const { getState } = await open()
  fireEvent.press(screen.getByText(row.text))
  expect(getActiveRoute(getState().nav)).toMatchObject({
    routeName: 'PostDetail',
    params: { eventPosition: row.index, clickType: 'description' },
  })
  expect(getReports('post_click')).toMatchObject([{ post_position: row.position }])
})

test('posts that are seen are told with the places of their kind, and how they came into view', async () => {
  const { focus, settle } = await open()
  const list = screen.UNSAFE_getByType(FlatList)
  // Calls the list's own callback with the least it needs, since nothing is laid out in a test and
  // no row would come into view by itself.
  const see = async (...ids: string[]) => {
    const [pair] = list.props.viewabilityConfigCallbackPairs
    act(() => pair.onViewableItemsChanged({ viewableItems: ids.map((item) => ({ item })) }))
    await settle()
  }
  await see('1', '2')
  fireEvent(list, 'scrollBeginDrag')
  // Post 2 was reported as `landing` before; after a drag it is reported once more, as `scroll`.
  await see('2')
  await focus(false)
  // Seen without focus, post 3 is held back: the count stays at three until focus returns, and
  // then it is reported as `scroll`.
  await see('3')
  expect(getReports('post_impression')).toHaveLength(3)
  await focus(true)
  const place = { community_id: '10', feed_filter: 'all' }
  expect(getReports('post_impression')).toEqual([
    { ...place, post_id: '1', post_position: 0, type: 'landing' },
    { ...place, post_id: '2', post_position: 0, type: 'landing' },
    { ...place, post_id: '2', post_position: 0, type: 'scroll' },
    { ...place, post_id: '3', post_position: 1, type: 'scroll' },
  ])
})

test('a carousel tells of each turn which medium was left, and which one came', async () => {
  const { settle } = await open()
  fireEvent.press(screen.getByRole('button', { name: 'Next' }))
  await settle()
  fireEvent.press(screen.getByRole('button', { name: 'Wave 71' }))
  // Here `post_position` is the row in the whole list: post 2 follows the pinned one, which makes
  // it 1.
  const post = { feed_filter: 'all', post_id: '2', post_position: 1 }
  // One turn gives two reports: the navigation names the medium that was left, 70 at 0, and the
  // impression names the one that came, 71 at 1.
  expect(getReports('post_media_navigate')).toMatchObject([
    { ...post, medium_id: 70, medium_position: 0 },
  ])
  expect(getReports('post_impression')).toMatchObject([
    { ...post, medium_id: 71, medium_position: 1 },
  ])
  expect(getReports('post_click')).toMatchObject([
    { type: 'medium', medium_id: 71, medium_position: 1 },
  ])
})

test('a carousel that is drawn below an open post tells of no impression', async () => {
  const { choose, dispatch, focus } = await open()
  // The route changes before the focus does. Switching the filter there and back then draws the
  // carousel of post 2 anew, out of sight, which must not count as seen.
  act(() => void dispatch(navigate('PostDetail', { id: '3' })))
  await focus(false)
  await choose('following')
  await choose('all')
  expect(getReports('post_impression')).toEqual([])
})
