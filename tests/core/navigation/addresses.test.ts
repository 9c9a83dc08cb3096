/*
 * Checks the way from an address to screens and back. openAddress turns an address into actions,
 * the navigation reducer applies them on top of Home, and getTrail gives the address of every
 * screen in the resulting stack.
 */
import { type Action, navigate, SEARCH_CHANGE_AND_RUN } from '../../../app/core/actions'
import { getTrail, openAddress } from '../../../app/core/navigation/addresses'
import { paths } from '../../../app/core/navigation/routes'
import {
  getActiveRoute,
  initialNav,
  type NavState,
  reducer,
} from '../../../app/core/navigation/state'
import { createKey } from '../../../app/core/searchKey'

const home = reducer(initialNav, navigate('Home'))
const after = (actions: readonly Action[], nav: NavState = home) => actions.reduce(reducer, nav)

// An address may bring the screens beneath it, as /signup/email does with /me and /signup. A
// broken escape such as 5% is kept as text and shown as 5%25, and an address that lacks its id or
// is unknown leaves Home.
test.each([
  { address: '/', opens: 'Home', shows: ['/'] },
  { address: '/discover/', opens: 'Explore', shows: ['/', '/discover'] },
  { address: '/media/7', opens: 'Media', params: { id: '7' }, shows: ['/', '/media/7'] },
  { address: '/u/a%2Fb?x=1', opens: 'User', params: { id: 'a/b' }, shows: ['/', '/u/a%2Fb'] },
  { address: '/media/5%', opens: 'Media', params: { id: '5%' }, shows: ['/', '/media/5%25'] },
  {
    address: '/search/red%20cats',
    opens: 'Search',
    params: { terms: 'red cats' },
    shows: ['/', '/search/red%20cats'],
  },
  {
    address: '/signup/email',
    opens: 'SignupEmail',
    shows: ['/', '/me', '/signup', '/signup/email'],
  },
  // This address is only in the table of links.
  {
    address: '/UserStats/5',
    opens: 'User',
    params: { id: '5', tab: 'stats' },
    shows: ['/', '/u/5'],
  },
  { address: '/notifications', opens: 'Notifications', shows: ['/', '/notifications'] },
  {
    address: '/post/5?commentId=7',
    opens: 'PostDetail',
    params: { id: '5', commentId: '7' },
    shows: ['/', '/post/5'],
  },
  { address: '/media/', opens: 'Home', shows: ['/'] },
  { address: '/nowhere/at/all', opens: 'Home', shows: ['/'] },
])('$address opens $opens', ({ address, opens, params, shows }) => {
  const nav = after(openAddress(address))
  const active = getActiveRoute(nav)
  expect(active.routeName).toBe(opens)
  // The copy turns missing params into an empty object, which toMatchObject needs. Extra params,
  // such as x from a query, are let through.
  expect({ ...active.params }).toMatchObject(params ?? {})
  expect(getTrail(nav)).toEqual(shows)
})

test.each([...paths])('%s opens by the address that it shows', (name, template) => {
  // Puts 7 in place of the first parameter: /media/:id would become /media/7.
  const address = template.replace(/:\w+/, '7')
  const nav = after(openAddress(address))
  expect([getActiveRoute(nav).routeName, getTrail(nav).at(-1)]).toEqual([name, address])
})

test('the address of a search runs it first', () => {
  const key = createKey('red cats')
  // The search starts before its screen opens, and both actions carry the same key, which ties the
  // screen to the results.
  expect(openAddress('/search/red%20cats')).toEqual([
    { type: SEARCH_CHANGE_AND_RUN, payload: { terms: 'red cats' }, meta: { key, retry: true } },
    navigate('Search', { terms: 'red cats', key }),
  ])
})

// Dots would be taken as steps within a path, and empty terms leave nothing to put there, so none
// of these can form an address.
test.each(['.', '..', ''])(
  'a search for "%s" keeps the address of the screen below it',
  (terms) => {
    const nav = after([navigate('Media', { id: '7' }), navigate('Search', { terms })])
    expect(getTrail(nav)).toEqual(['/', '/media/7', '/media/7'])
  },
)

test('a screen without an address keeps that of the screen below it', () => {
  const nav = after([navigate('Media', { id: '7' }), navigate('Likes'), navigate('User')])
  // The trail has one entry for each screen, so the address repeats instead of being left out.
  // User has no address here because it was opened without an id.
  expect(getTrail(nav)).toEqual(['/', '/media/7', '/media/7', '/media/7'])
})
