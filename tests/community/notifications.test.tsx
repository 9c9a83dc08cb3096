/*
 * Feeds made-up news through a started app into the notifications screen and checks its wording,
 * its tolerance of incomplete records, where a press leads and when a visit is reported. The
 * makers at the top build records in the shape of the service, and open loads them into the store
 * before it renders. Tests then read either the screen or the app's log of actions.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import NotificationsScreen from '../../app/community/notifications/NotificationsScreen'
import { ME_NOTIFICATIONS_SEEN, NAVIGATE } from '../../app/core/actions'
import { startApp } from '../app'
import { page } from '../state/samples'

/**
 * Whatever isn't seen or meta ends up among the record's attributes, so a row can add message or
 * medium directly.
 */
type Fields = { kind: string; seen?: boolean; meta?: object; [attribute: string]: unknown }

/**
 * Counts on through all tests of the file, so that no two records made by news share an id.
 */
let lastId = 0
const news = ({ seen = true, meta = {}, ...attributes }: Fields) => ({
  id: `${++lastId}`,
  type: 'notifications',
  attributes: { created_at: '2026-01-02T03:04:05Z', seen, ...attributes },
  meta,
})
/**
 * Somebody called 'others' gets a null id, which stands for a group and not for one person.
 */
const people = (...names: string[]) => ({
  actors: {
    data: names.map((full_name, i) => ({
      id: full_name === 'others' ? null : `${i + 1}`,
      type: 'users',
      attributes: { full_name },
    })),
  },
})

/**
 * A complete record, from which the broken ones are made by overwriting parts.
 */
const whole = news({ kind: 'like', message: { raw: '%{actors} liked it.' }, meta: people('Ada') })

/** The general list holds this news. */
async function open(...items: ReturnType<typeof news>[]) {
  const app = startApp({
    token: 'a',
    // The community list stays empty, so each text that is found comes from the general list and
    // appears once.
    answer: (request) => (request.includes('community') ? page([]) : page(items)),
  })
  // The page is loaded before the screen is drawn, so the first render already has the news.
  app.dispatch({ type: '@@me/notifications/get', meta: {}, page: 1 })
  await app.settle()
  render(
    <Provider store={app}>
      <NotificationsScreen route={{ key: 'news', routeName: 'Notifications' }} />
    </Provider>,
  )
  return app
}

// The number of others leaves out the person who is named: a reaction_count of 3 with Ada gives
// "Ada and 2 others". Without text the colon goes too, and markdown is preferred to raw.
test.each<[what: string, item: Fields, shown: string]>([
  [
    'the first comment',
    { kind: 'comment', meta: { ...people('Ada'), first_comment: true, text: 'Wow' } },
    'Ada was the first to comment on your post: Wow',
  ],
  [
    'a comment that has only pictures',
    { kind: 'comment', meta: { ...people('Ada'), text: null } },
    'Ada commented on your post',
  ],
  [
    'reactions of several people',
    { kind: 'reaction', meta: { ...people('Ada'), reaction_count: 3 } },
    'Ada and 2 others reacted to your post',
  ],
  [
    'a reaction without its people or its number',
    { kind: 'reaction' },
    'Ombrix member reacted to your post',
  ],
  [
    'words of the service with people in them',
    {
      kind: 'like',
      message: { raw: '%{actors} liked your %{thing}.' },
      meta: { ...people('Ada', 'Ben', 'others'), thing: 'photo' },
    },
    'Ada, Ben, and others liked your photo.',
  ],
  ['markdown', { kind: 'custom', message: { raw: 'No', markdown: 'Read **this**' } }, 'Read this'],
])('%s is worded', async (_, item, shown) => {
  await open(news(item))
  expect(screen.getByText(shown)).toBeTruthy()
})

test.each<[what: string, broken: object]>([
  ['of an unknown kind, with nothing else', { attributes: { kind: 'party' }, meta: null }],
  ['without a kind', { attributes: {} }],
  ['by people without a name', { meta: { actors: { data: [{ id: '1' }, null] } } }],
  ['by nobody', { meta: { actors: { data: null } } }],
  ['with half a medium', { attributes: { kind: 'comment', medium: { id: '1' } } }],
  ['without words or a picture', { attributes: { message: null, icon: null } }],
])('news %s leaves the list around it', async (_, { attributes, meta }: Partial<typeof whole>) => {
  // Each flaw is tried on three kinds, since each may read other fields; a row that brings its own
  // kind replaces all three. A meta of null is passed on as null, and only a missing one falls
  // back to the complete meta.
  const kinds = ['comment', 'follow', 'like'].map((kind) => ({
    ...whole,
    id: kind,
    attributes: { ...whole.attributes, kind, ...attributes },
    meta: meta === undefined ? whole.meta : meta,
  }))
  // The sound record comes last, so it shows only if the broken ones before it didn't bring the
  // list down.
  await open(...(kinds as never[]), news({ kind: 'welcome', message: { raw: 'Hello' } }))
  expect(screen.getByText('Hello')).toBeTruthy()
})

test('a comment opens its post, a reply the comment that it answers, and a like its photo', async () => {
  const medium = { id: '7', src: 'https://cdn.test/7', type: 'photo' }
  const app = await open(
    news({ kind: 'comment', medium, meta: { post_id: '5', comment_id: '6' } }),
    news({
      kind: 'reply',
      medium,
      meta: { post_id: '5', comment_id: '6', parent_comment_id: '4' },
    }),
    news({ kind: 'like', medium }),
  )
  // Emptied in place, because the app goes on adding to this same array.
  app.actions.length = 0
  // The buttons are hidden from accessibility, so the query has to ask for hidden elements.
  // Disabled ones are passed over, as they lead nowhere.
  for (const button of screen.getAllByLabelText('View', { includeHiddenElements: true }))
    if (!button.props.accessibilityState?.disabled) fireEvent.press(button)
  // The reply carries both 6 and 4 and must open at 4, its parent. Comparing whole arrays also
  // fixes the number and order of the visits.
  expect(app.actions.filter(({ type }) => type === NAVIGATE)).toMatchObject([
    { routeName: 'PostDetail', params: { id: '5', commentId: '6', mediumId: '7' } },
    { routeName: 'PostDetail', params: { id: '5', commentId: '4' } },
    { routeName: 'Media', params: { id: '7' } },
  ])
})

test.each([
  [false, 1],
  [true, 0],
])('with the newest seen: %s, the service is told of a visit %i times', async (seen, times) => {
  // Only the first item, the newest, varies; the second is seen by default.
  const app = await open(news({ kind: 'welcome', seen }), news({ kind: 'welcome' }))
  expect(screen.getAllByText('Earlier')).toHaveLength(1)
  screen.unmount()
  // The visit is counted after the screen is gone and time has passed, so a report that is sent
  // late is included.
  await app.settle(6000)
  expect(app.actions.filter(({ type }) => type === ME_NOTIFICATIONS_SEEN)).toHaveLength(times)
})
