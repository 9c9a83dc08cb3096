import {
  CURATED_MEDIA_GET,
  HOME_GET,
  HOME_OK,
  home,
  MY_COMMUNITIES_GET,
  MY_MEDIA_APPROVED_GET,
  POPULAR_SEARCH_GET,
} from '../../app/core/actions'
import { startApp } from '../app'

test('one request loads everything that the home screen shows', async () => {
  const app = startApp({ answer: () => new Promise(() => {}) })
  app.dispatch(home())
  await app.settle()
  expect(app.actions.map(({ type }) => type)).toEqual([
    HOME_GET,
    MY_COMMUNITIES_GET,
    MY_MEDIA_APPROVED_GET,
    CURATED_MEDIA_GET,
    POPULAR_SEARCH_GET,
    HOME_OK,
  ])
})
