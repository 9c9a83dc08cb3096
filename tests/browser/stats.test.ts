import type { Page } from 'playwright-core'
import { holdRequests, startBrowser } from './open'

const { open } = startBrowser()

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).filter({ visible: true })

test('the graph follows the span, the figure, the window and the finger', async () => {
  const page = await open('/u/7', { hasTouch: true })
  await page.getByRole('tab', { name: 'Statistics' }).click()
  const graph = page.getByRole('slider')
  await page.getByRole('slider', { name: 'Views, Last 30 days' }).waitFor()
  await graph.scrollIntoViewIfNeeded()

  // What shows keeps its name until the figures of the other span are there.
  const release = await holdRequests(page, '**/stats/graphs?span=all_time')
  await button(page, 'Last 30 days').click()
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

  const read = () => graph.getAttribute('aria-valuetext')
  const newest = await read()
  const { x, y, width } = (await graph.boundingBox())!
  await page.touchscreen.tap(x + 50, y + 100)
  const oldest = (await read()) ?? ''
  expect(oldest).toMatch(/^\w+ \d{4}\nLikes: /)
  expect(oldest).not.toBe(newest)
  await page.getByText(oldest).waitFor()

  // A drag counts by where it begins.
  await page.mouse.move(x + width - 5, y + 100)
  await page.mouse.down()
  await page.mouse.move(x + 50, y + 100)
  await page.mouse.up()
  expect(await read()).toBe(newest)
  await page.keyboard.press('ArrowLeft')
  expect(await read()).not.toBe(newest)

  const requests: string[] = []
  page.on('request', (request) => requests.push(request.url()))
  await page.setViewportSize({ width: 600, height: 844 })
  await page.waitForFunction(
    (before) => document.querySelector('[role=slider]')!.clientWidth > before + 200,
    width,
  )
  expect(requests.filter((address) => address.includes('/stats'))).toEqual([])
})
