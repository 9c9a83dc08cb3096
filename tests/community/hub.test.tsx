/*
 * Draws the community hub from a store whose meetups answer and display flag differ per row, then
 * looks for one text that must show and one that must be absent. The flag is set before the hub's
 * action goes out, and the app settles before the render, so the screen starts from finished
 * loads.
 */
import { render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import CommunityHubScreen from '../../app/community/hub/CommunityHubScreen'
import { communityHub } from '../../app/core/actions'
import { configStream } from '../../app/core/config'
import { type Answer, startApp } from '../app'
import { meetup, page } from '../state/samples'

const planned = page([meetup('3', { title: 'A walk' })])

test.each<[string, Answer, string, string]>([
  ['true', planned, 'A walk', 'Meet photographers near you'],
  ['true', page([]), 'Meet photographers near you', 'A walk'],
  ['true', 500, 'Try again', 'Meet photographers near you'],
  ['false', planned, 'Leaderboard', 'Meetups'],
])('with meetups on: %s, and the answer %j, the hub shows %p', async (on, meetups, text, other) => {
  const app = startApp({
    // Requests without /events/ get an empty page, so a 500 hits the meetups alone.
    answer: (request) => (request.includes('/events/') ? meetups : page([])),
  })
  configStream.next({ ...configStream.value, base_feature_meetups_display: on })
  app.dispatch(communityHub())
  await app.settle()
  render(
    <Provider store={app}>
      <CommunityHubScreen />
    </Provider>,
  )
  expect(screen.getByText(text)).toBeTruthy()
  expect(screen.queryByText(other)).toBeNull()
})
