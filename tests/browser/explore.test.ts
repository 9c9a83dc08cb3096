/*
 * Lets two requests of the Explore screen fail, checks that search stays usable, then retries and
 * follows a collection and a topic to their screens.
 */
import { findBarriers, startBrowser } from './open'

const { test, open, control } = startBrowser()

test('Explore leads to collections and to searches, also after a failure', async () => {
  await control('faults', { path: '/api/v2/collections', status: 500 })
  await control('faults', { path: '/api/v2/search/trending', status: 500 })
  const page = await open('/discover')
  const retry = page.getByRole('button', { name: 'Try again' })
  await retry.waitFor()
  await page.getByRole('combobox', { name: 'Search for amazing content' }).waitFor()

  // The faults have to be gone before the click, or the retry would fail like the first attempt.
  await control('reset')
  await retry.click()
  const topic = page.getByRole('button', { name: 'cat', exact: true })
  await topic.waitFor()
  expect(await findBarriers(page)).toEqual([])
  await page.getByRole('button', { name: 'Wild faces' }).click()
  await page.getByRole('heading', { name: 'Wild faces' }).waitFor()
  await page.goBack()

  await topic.click()
  await page.waitForURL('/search/cat')
})
