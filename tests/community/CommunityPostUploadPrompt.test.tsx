/*
 * Opens the prompt that invites an upload to a community, and checks three results of each way
 * out: whether its toggle is closed, which route is active, and what was reported to analytics.
 * `open` starts on Explore and opens the toggle last, so that the effects read afterwards are
 * those of the prompt.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { CommunityPostUploadPrompt } from '../../app/community/CommunityPostUploadPrompt'
import { navigate, openToggle } from '../../app/core/actions'
import { trackEvent } from '../../app/core/analytics/track'
import type { Community } from '../../app/core/api'
import { getActiveRouteName } from '../../app/core/navigation/state'
import { isToggleOpen } from '../../app/state/toggles'
import { startApp } from '../app'

// Replaces just `trackEvent` and keeps the module's other exports real for the code that imports
// them.
jest.mock('../../app/core/analytics/track', () => ({
  ...jest.requireActual('../../app/core/analytics/track'),
  trackEvent: jest.fn(),
}))

const community: Community = {
  id: '10',
  type: 'community',
  attributes: { name: 'Team', slug: 'team' },
}

async function open(featured: Community[]) {
  const app = startApp()
  // Starting away from Home tells the two buttons apart: one leads to Home, the other leaves
  // Explore in place.
  app.dispatch(navigate('Explore'))
  render(
    <Provider store={app}>
      <CommunityPostUploadPrompt
        communityId="10"
        communityAttrs={community.attributes}
        featuredCommunities={featured}
      />
    </Provider>,
  )
  // Drops what was reported during start and navigation, so the lists below can be compared in
  // full.
  jest.mocked(trackEvent).mockClear()
  await act(async () => void app.dispatch(openToggle('communityfeedprompt')))
  const settle = () => app.settle(3000)
  await settle()
  return { ...app, settle }
}
const getReports = () =>
  jest.mocked(trackEvent).mock.calls.map(([{ category, label }]) => [category, label])
/**
 * The label is compared as a JSON string, so the order and spelling of its keys count too.
 */
const impression = ['feed_intro_impression', '{"community_id":"10"}']

test.each([
  { name: 'Go to the community', type: 'see_more', route: 'Home' },
  { name: 'Close', type: 'later', route: 'Explore' },
])('"$name" closes the prompt, and is told as "$type"', async ({ name, type, route }) => {
  const { getState, settle } = await open([community])
  // A press beside the prompt has the same name as its own button, and closes it too.
  fireEvent.press(screen.getAllByRole('button', { name }).at(-1)!)
  await settle()
  expect(isToggleOpen(getState(), 'communityfeedprompt')).toBe(false)
  expect(getActiveRouteName(getState().nav)).toBe(route)
  const click = ['feed_intro_click', JSON.stringify({ community_id: '10', type })]
  expect(getReports()).toEqual([impression, click])
})

test('without a community to show an upload to, the prompt closes by itself', async () => {
  const { getState } = await open([])
  expect(isToggleOpen(getState(), 'communityfeedprompt')).toBe(false)
  // The prompt counts as shown even though it closes at once, but no click is reported for that.
  expect(getReports()).toEqual([impression])
})
