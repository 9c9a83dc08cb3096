/*
 * Draws the posts of a person as the signed-in user sees them, with the user, a second person, the
 * communities and the posts loaded into the store beforehand. The same component serves one's own
 * page and that of others: an empty list invites the owner to write, while others read that
 * nothing was posted. The tests read the outcome from the route, the toggles and the screen.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { PersonPosts } from '../../app/community/feed/PersonPosts'
import { getUserPosts, ME_LOADED, MY_COMMUNITIES_LOAD, USER_LOADED } from '../../app/core/actions'
import type { Community, Post } from '../../app/core/api'
import { getActiveRoute } from '../../app/core/navigation/state'
import { isToggleOpen } from '../../app/state/toggles'
import { startApp } from '../app'
import { currentUser, page, post, user } from '../state/samples'

const community = (can_create_post: boolean): Community => ({
  id: '10',
  type: 'community',
  attributes: { name: 'Birds', slug: 'birds' },
  meta: { policy: { '1024_community_experience': true, can_create_post } },
})

/** What the signed-in user, who is 1, sees of the posts of a person. */
async function open(id: string, posts: Post[], communities: Community[] = []) {
  // The null takes the place of the pagination that `page` supplies.
  const app = startApp({ token: 'a', answer: { ...page(posts), pagination: null } })
  app.dispatch({ type: ME_LOADED, payload: currentUser({ max: 9, remaining: 9 }) })
  app.dispatch({ type: USER_LOADED, id: '2', payload: user('2', { first_name: 'Ben' }) })
  app.dispatch({ type: MY_COMMUNITIES_LOAD, meta: {}, payload: page(communities) })
  app.dispatch(getUserPosts(id, 1))
  // The posts are in the store before the first drawing, so an empty list means no posts rather
  // than posts still loading.
  await app.settle()
  render(
    <Provider store={app}>
      <PersonPosts id={id} />
    </Provider>,
  )
  return app
}
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))

// The third column holds the parameters of the composer's route; undefined means that the composer
// must not open.
test.each([
  ['into the chosen community', [community(true)], { id: '10' }],
  ['without the right to post there', [community(false)], undefined],
  ['without a community', [], undefined],
])('the first post %s', async (_, communities, params) => {
  const { getState } = await open('1', [], communities)
  press('Create a post')
  const route = getActiveRoute(getState().nav)
  expect(route.routeName === 'PostEdit' ? route.params : undefined).toEqual(params)
  // Exactly one of the two happens: either the composer opens, or this toggle does. With
  // `can_create_post` true the parameters are set and the toggle stays closed.
  expect(isToggleOpen(getState(), 'noPostCTA')).toBe(!params)
})

test('others may have posted nothing yet', async () => {
  await open('2', [])
  expect(screen.getByText('Ben hasn’t posted yet')).toBeTruthy()
  expect(screen.queryByRole('button', { name: 'Create a post' })).toBeNull()
})

test('one’s own posts can be edited from the page that others see, too', async () => {
  const own = post('5', { description: 'A heron at dawn' })
  // The right to edit is read from the post's own policy, so the sample needs it in `meta`.
  await open('1', [{ ...own, meta: { policy: { can_edit: true } } }])
  expect(screen.getByText('A heron at dawn')).toBeTruthy()
  press('What would you like to do?')
  expect(screen.getByRole('button', { name: 'Edit post' })).toBeTruthy()
})
