import type { Page } from 'playwright-core'
import { findBarriers, holdRequests, startBrowser } from './open'

const { test, open } = startBrowser()

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).filter({ visible: true })

/** What the graph tells, once it is what the test waits for. */
async function read(page: Page, isDue = (_: string) => true) {
  for (;;) {
    const text = await page.getByRole('slider').getAttribute('aria-valuetext')
    if (text && isDue(text)) return text
  }
}

test('the graph follows the span, the figure, the window and the finger', async () => {
  const page = await open('/u/7', { hasTouch: true })
  await page.getByRole('tab', { name: 'Statistics' }).click()
  const graph = page.getByRole('slider')
  await page.getByRole('slider', { name: 'Views, Last 30 days' }).waitFor()
  await button(page, 'Live views').click()
  await button(page, 'Got it').waitFor()
  expect(await findBarriers(page)).toEqual([])
  await page.keyboard.press('Escape')
  await graph.scrollIntoViewIfNeeded()

  // The old span stays selected until the figures of the new one have loaded.
  const release = await holdRequests(page, '**/stats/graphs?span=all_time')
  await button(page, 'Last 30 days').click()
  expect(await findBarriers(page)).toEqual([])
  // Escape closes the options, but not the member's page.
  await page.keyboard.press('Escape')
  await page.keyboard.press('Enter')
  const totals = page.waitForResponse(/stats\?span=all_time/)
  await page.getByRole('radio', { name: 'All time' }).click()
  await totals
  await button(page, 'Last 30 days').waitFor()
  release()
  await page.getByRole('slider', { name: 'Views, All time' }).waitFor()
  await button(page, /Likes$/)
    .first()
    .click()
  await page.getByRole('slider', { name: 'Likes, All time' }).waitFor()

  const { width } = (await graph.boundingBox())!
  const left = { x: 50, y: 100 }
  const right = { x: width - 5, y: 100 }
  const newest = await read(page)
  await graph.tap({ position: left })
  const oldest = await read(page, (text) => text !== newest)
  expect(oldest).toMatch(/^\w+ \d{4}\nLikes: /)
  await page.getByText(oldest).waitFor()

  // A drag counts by where it begins.
  await graph.dragTo(graph, { sourcePosition: right, targetPosition: left })
  await read(page, (text) => text === newest)
  await page.keyboard.press('ArrowLeft')
  await read(page, (text) => text !== newest && text !== oldest)

  const requests: string[] = []
  page.on('request', (request) => requests.push(request.url()))
  await page.setViewportSize({ width: 600, height: 844 })
  await page.waitForFunction(
    (before) => document.querySelector('[role=slider]')!.clientWidth > before + 200,
    width,
  )
  expect(requests.filter((address) => address.includes('/stats'))).toEqual([])
})
