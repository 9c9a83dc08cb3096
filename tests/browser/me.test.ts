import type { Page } from 'playwright-core'
import { signIn, startBrowser } from './open'

const password = 'blue-harbour'
const { test, open } = startBrowser({ password })

async function openProfile() {
  const page = await open('/signup', { hasTouch: true })
  await signIn(page, { password })
  await page.waitForURL('/me')
  await page.getByRole('button', { name: 'Upload', exact: true }).waitFor()
  // Without media, there is little to scroll. Hidden tabs stay in the page, and have this photo, too.
  await page.getByRole('button', { name: 'Colourful paint brushes' }).first().waitFor()
  return page
}

const media = '[role=tab][aria-label^=Media]'

/** The distance from the top of the window to the tabs, which shows how far the header has collapsed. */
const getTop = (page: Page) =>
  page.locator(media).evaluate((tab) => Math.round(tab.getBoundingClientRect().top))
const waitForTop = (page: Page, least: number, most: number) =>
  page.waitForFunction(
    ([media, least, most]) => {
      const top = document.querySelector(media)?.getBoundingClientRect().top ?? Number.NaN
      return top >= least && top <= most
    },
    [media, least, most] as const,
  )

/** Waits until no list or tab moves any more: after a wheel, lists glide, and a click could miss its target. */
const waitForRest = (page: Page) =>
  page.evaluate(async () => {
    const sum = (values: number[]) => values.reduce((all, value) => all + value, 0)
    const measure = () =>
      sum([...document.querySelectorAll('#root *')].map(({ scrollTop }) => scrollTop)) +
      sum([...document.querySelectorAll('button')].map((one) => one.getBoundingClientRect().left))
    let last = measure()
    for (let frames = 0; frames < 10; frames++) {
      await new Promise(requestAnimationFrame)
      const now = measure()
      if (now !== last) frames = 0
      last = now
    }
  })

/** Moves a finger by `distance` from the middle of the header. */
async function drag(page: Page, distance: number) {
  const session = await page.context().newCDPSession(page)
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...ys: number[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: ys.map((y) => ({ x: 195, y })) })
  await send('touchStart', 200)
  for (const part of [0.25, 0.5, 0.75, 1]) await send('touchMove', 200 + part * distance)
  await send('touchEnd')
}

test('finger, wheel and keys over the header scroll the list, and the tabs share its place', async () => {
  const page = await openProfile()
  const whole = await getTop(page)
  await drag(page, -120)
  await waitForTop(page, 0, whole - 50)

  await page.mouse.move(195, 100)
  await page.mouse.wheel(0, 3000)
  await waitForTop(page, 0, 100)
  await waitForRest(page)
  const least = await getTop(page)
  await page.getByRole('tab', { name: 'Statistics' }).click()
  // The header stays collapsed, although this tab has nothing to scroll.
  expect(await getTop(page)).toBe(least)
  await page.locator(media).click()
  const upload = await page.getByRole('button', { name: 'Upload', exact: true }).boundingBox()
  const tab = await page.locator(media).boundingBox()
  expect(upload?.y).toBeGreaterThan(tab ? tab.y + tab.height : Number.NaN)
  await page.getByRole('tab', { name: 'Collections' }).click()
  expect(await getTop(page)).toBe(least)

  const likes = page.getByRole('button', { name: /Your likes/ })
  await likes.waitFor()
  await waitForRest(page)
  await likes.click()
  await page.getByRole('heading', { name: 'Your likes' }).waitFor()
  await page.goBack()
  expect(await getTop(page)).toBe(least)
  await page.keyboard.press('Home')
  await waitForTop(page, whole, whole)

  await page.mouse.move(195, 100)
  await page.mouse.wheel(0, 3000)
  await waitForTop(page, 0, 100)
  await waitForRest(page)
  await page.getByRole('button', { name: 'Settings', exact: true }).focus()
  await page.keyboard.press('Tab')
  await waitForTop(page, whole, whole)
})

test.each([
  { way: 'a pull', refresh: (page: Page) => drag(page, 150) },
  {
    way: 'a button',
    refresh: (page: Page) => page.getByRole('button', { name: 'Refresh' }).click(),
  },
])('$way loads the media anew', async ({ refresh }) => {
  const page = await openProfile()
  const request = page.waitForRequest(/api\/v3\/me\/media\?.*page=1$/)
  await refresh(page)
  await request
})

test('whoever can’t upload any more today sees why, however far down the profile was', async () => {
  // Three photos fill more than a low window.
  const page = await open('/signup', { viewport: { width: 390, height: 700 } })
  await signIn(page, { email: 'full@example.com', password })
  const reason = page.getByText('0 left today').first()
  await reason.waitFor()
  const isInSight = async () => (await reason.boundingBox())!.y > (await getTop(page)) + 50
  await page.mouse.move(195, 100)
  await page.mouse.wheel(0, 3000)
  await waitForTop(page, 0, 100)
  await waitForRest(page)
  expect(await isInSight()).toBe(false)

  await page.getByRole('tab', { name: 'Home' }).click()
  await page.getByRole('tab', { name: 'Upload' }).click()
  const answer = page.waitForResponse(/api\/v3\/me\/media/)
  await page.getByRole('button', { name: 'Upload', exact: true }).click()
  // The media are loaded anew, which must not take the list back to where it was.
  await answer
  await waitForRest(page)
  expect(await isInSight()).toBe(true)
})

test('in a low window, the figures of a profile scroll into view', async () => {
  const page = await openProfile()
  await page.setViewportSize({ width: 390, height: 420 })
  await page.mouse.move(195, 100)
  await page.mouse.wheel(0, 120)
  await page.waitForFunction(() => {
    const figure = document.querySelector('[aria-label^="Total views"]')?.getBoundingClientRect()
    if (!figure) return false
    const shown = document.elementFromPoint(figure.x + figure.width / 2, figure.bottom - 5)
    return shown?.closest('[aria-label^="Total views"]')
  })
})
