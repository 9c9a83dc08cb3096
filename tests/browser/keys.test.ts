import type { Page } from 'playwright-core'
import { findUnseenPictures, startBrowser } from './open'

// With scroll bars that take room, as on Windows.
const { test, open } = startBrowser({}, [], ['--hide-scrollbars'])

/** Waits until the visible content is scrolled down, or is at its top. */
const waitForPlace = (page: Page, isDown: boolean) =>
  page.waitForFunction((wanted) => {
    const shown = Array.from(document.querySelectorAll('[role=main] *'))
    const isScrolled = shown.some(
      (element) => element.scrollTop > 0 && element.checkVisibility({ visibilityProperty: true }),
    )
    return isScrolled === wanted
  }, isDown)

/** Waits until what shows can scroll: before that, the keys do nothing. Home lies below, and may have its photos earlier. */
const waitForContent = (page: Page) =>
  page.waitForFunction(() =>
    Array.from(document.querySelectorAll('[role=main] *')).some(
      (element) =>
        element.scrollHeight > 1.5 * element.clientHeight &&
        /auto|scroll/.test(getComputedStyle(element).overflowY) &&
        element.checkVisibility({ visibilityProperty: true }),
    ),
  )

test.each([
  { address: '/', title: 'Home – Ombrix' },
  { address: '/search/cat', title: 'cat – Ombrix' },
  { address: '/media/10001', title: 'Colourful paint brushes – Ombrix' },
  { address: '/u/7', title: 'Tomás Belmonte – Ombrix' },
  { address: '/challenges/402', title: 'One Colour – Ombrix' },
])('$address is called "$title", and scrolls by the keys of a page', async (row) => {
  const page = await open(row.address)
  await page.waitForFunction((title) => document.title === title, row.title)
  await waitForContent(page)
  for (const key of ['Space', 'PageDown', 'ArrowDown', 'End']) {
    await page.keyboard.press(key)
    await waitForPlace(page, true)
    await page.keyboard.press('Home')
    await waitForPlace(page, false)
  }
})

/** Where the part of a list begins and ends that shows between the bars over it, as a distance from the list's top. */
const getShown = (page: Page) =>
  page.evaluate(() => {
    const x = innerWidth / 2
    const list = document
      .elementsFromPoint(x, innerHeight / 2)
      .find((element) => /auto|scroll/.test(getComputedStyle(element).overflowY))
    const shown = Array.from({ length: innerHeight }, (_, y) => y).filter((y) =>
      list?.contains(document.elementFromPoint(x, y)),
    )
    const scrolled = list?.scrollTop ?? 0
    return { start: scrolled + (shown[0] ?? 0), end: scrolled + (shown.at(-1) ?? 0) }
  })

test.each(['/post/20002', '/challenges/402'])(
  'the space bar passes over no line of %s, and goes back with the shift key',
  async (address) => {
    const page = await open(address, { viewport: { width: 1280, height: 600 } })
    await waitForContent(page)
    const { end } = await getShown(page)
    await page.keyboard.press('Space')
    await waitForPlace(page, true)
    expect((await getShown(page)).start).toBeLessThan(end)
    await page.keyboard.press('Shift+Space')
    await waitForPlace(page, false)
  },
)

test('the keys of a page scroll the sheet that lies over it, and not the page', async () => {
  const page = await open('/search/nature')
  await page.getByRole('button', { name: 'Filters' }).click()
  await page.getByRole('dialog').getByText('Turquoise').waitFor()
  await page.keyboard.press('End')
  await waitForPlace(page, true)
  await page.keyboard.press('Escape')
  await waitForPlace(page, false)
})

test('the space bar scrolls, and presses no tab or photo again that a mouse has pressed', async () => {
  const page = await open('/search/nature')
  const photo = page.getByRole('button', { name: 'Two spoonbills in shallow water' })
  await photo.waitFor()
  await page.getByRole('tab', { name: 'Photos' }).click()
  await page.keyboard.press('Space')
  await waitForPlace(page, true)
  await page.keyboard.press('Home')
  await waitForPlace(page, false)

  await photo.click()
  await page.getByRole('button', { name: 'Download' }).waitFor()
  await page.goBack()
  await photo.waitFor()
  await page.keyboard.press('Space')
  await waitForPlace(page, true)
  await page.waitForURL('**/search/nature')
})

test('beside a scroll bar, too, each photo is fetched in one size', async () => {
  const page = await open('about:blank', { viewport: { width: 1280, height: 720 } })
  expect(await findUnseenPictures(page)).toEqual([])
})

test('the titles of the tab and of its history follow the screens, there and back', async () => {
  const page = await open('/media/10001')
  const shows = (title: string) => page.waitForFunction((name) => document.title === name, title)
  await shows('Colourful paint brushes – Ombrix')
  await page.getByRole('button', { name: 'Maya Lindqvar', exact: true }).click()
  await shows('Maya Lindqvar – Ombrix')
  await page.getByRole('button', { name: 'Go back' }).click()
  await shows('Colourful paint brushes – Ombrix')
  const device = await page.context().newCDPSession(page)
  const { entries } = await device.send('Page.getNavigationHistory')
  expect(entries.map(({ title }) => title)).toEqual([
    '',
    'Ombrix', // Home, which hasn't shown yet
    'Colourful paint brushes – Ombrix',
    'Maya Lindqvar – Ombrix',
  ])
  await page.goBack()
  await shows('Home – Ombrix')
  await page.goto('/login')
  await shows('Sign in – Ombrix')
})
