import type { Page } from 'playwright-core'
import { findBarriers, findUnseenPictures, startBrowser } from './open'

const { test, open } = startBrowser()

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
const shows = (page: Page, name: string) => page.getByRole('img', { name, exact: true }).waitFor()

/** How wide the photo is drawn, once it has come to rest. */
async function getWidth(page: Page, name: string) {
  const photo = page.getByRole('img', { name, exact: true })
  await photo.waitFor()
  await page.evaluate(async () => {
    // The animation of a spinner is cancelled when it unmounts, which rejects its promise.
    await Promise.allSettled(document.getAnimations().map(({ finished }) => finished))
  })
  return Math.round((await photo.boundingBox())?.width ?? 0)
}

const TEMPLE = 'Golden temple reflected in its lake'

test('a photo opens from its tile, zooms, and leads to similar ones and all the way back', async () => {
  const page = await open()
  const brushes = 'Colourful paint brushes'
  await press(page, brushes)
  await page.waitForURL('/media/10001')
  await page.getByRole('button', { name: 'Go back' }).waitFor()
  expect(await getWidth(page, brushes)).toBe(390)

  for (const back of [() => page.goBack(), () => page.keyboard.press('Escape')]) {
    await page.getByRole('img', { name: brushes, exact: true }).dblclick()
    expect(await getWidth(page, brushes)).toBe(975)
    await back()
    expect(await getWidth(page, brushes)).toBe(390)
  }

  await press(page, 'More details')
  const details = page.getByRole('dialog', { name: 'More information' })
  await details.getByText('1601×2000').waitFor()
  expect(await findBarriers(page)).toEqual([])
  await page.goBack()
  await details.waitFor({ state: 'detached' })
  expect(new URL(page.url()).pathname).toBe('/media/10001')

  const similar = page.getByRole('button').filter({ has: page.locator('img[alt]:not([alt=""])') })
  const name = (await similar.first().getAttribute('aria-label')) ?? ''
  await similar.first().click()
  await shows(page, name)
  await page.goBack()
  await shows(page, brushes)
  await page.keyboard.press('Escape')
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor()
})

test.each(['mouse', 'finger'])(
  'the second tap of a double tap on a tile presses nothing on the page of its photo: %s',
  async (pointer) => {
    const page = await open('/media/10001', { hasTouch: pointer === 'finger' })
    const button = page.locator('#root').getByRole('button', { name: 'Download' })
    const { x = 0, y = 0 } = (await button.boundingBox()) ?? {}
    await press(page, 'Go back')
    await page.getByRole('button', { name: 'Colourful paint brushes', exact: true }).waitFor()
    if (pointer === 'mouse') await page.mouse.dblclick(x + 20, y + 20)
    else {
      const device = await page.context().newCDPSession(page)
      const start = Date.now() / 1000
      const touch = (
        type: 'touchStart' | 'touchEnd',
        after: number,
        ...touchPoints: { x: number; y: number }[]
      ) => device.send('Input.dispatchTouchEvent', { type, timestamp: start + after, touchPoints })
      const finger = { x: x + 20, y: y + 20 }
      await touch('touchStart', 0, finger)
      await touch('touchEnd', 0.05)
      await button.waitFor()
      // The second tap begins in time, and ends late.
      await touch('touchStart', 0.5, finger)
      await touch('touchEnd', 0.6)
    }
    await page.waitForURL('/media/10001')
    // The sheet for downloads would cover it.
    await press(page, 'Go back')
  },
)

test('a double click presses nothing that its first click has brought, except "Go back"', async () => {
  const page = await open('/signup')
  const settings = page.getByRole('button', { name: 'Settings', exact: true })
  await settings.waitFor()
  await page.getByRole('tab', { name: 'Home' }).click()
  // The settings open at the same place, where a visitor is asked to join.
  await page.getByRole('button', { name: 'Notifications' }).dblclick()
  await settings.click()
  await page.waitForURL('/settings')

  await page.goto('/media/10001')
  await press(page, 'Maya Lindqvar')
  await page.waitForURL('/u/*')
  await page.getByRole('button', { name: 'Go back' }).dblclick()
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor()
})

test('two fingers zoom a photo, and one moves it', async () => {
  const page = await open('/media/10003', { hasTouch: true })
  await shows(page, TEMPLE)
  const device = await page.context().newCDPSession(page)
  const touch = async (
    type: 'touchStart' | 'touchMove' | 'touchEnd',
    ...fingers: [number, number][]
  ) => {
    const touchPoints = fingers.map(([x, y], id) => ({ x, y, id }))
    await device.send('Input.dispatchTouchEvent', { type, touchPoints })
    // The page hears of moves with its next frame.
    await page.evaluate(() => new Promise(requestAnimationFrame))
  }

  await touch('touchStart', [180, 200], [220, 200])
  for (const reach of [20, 40, 60]) {
    await touch('touchMove', [180 - reach, 200], [220 + reach, 200])
  }
  await touch('touchEnd')
  expect(await getWidth(page, TEMPLE)).toBe(4 * 390)

  const getPlace = async () =>
    (await page.getByRole('img', { name: TEMPLE, exact: true }).boundingBox())?.x ?? 0
  const before = await getPlace()
  await touch('touchStart', [200, 600])
  await touch('touchMove', [220, 600])
  await touch('touchMove', [300, 600])
  expect(await getPlace()).toBeCloseTo(before + 100, 0)
  await touch('touchEnd')
})

test('a finger may land a little beside an icon', async () => {
  const page = await open('/media/10003', { hasTouch: true })
  const icon = page.getByRole('button', { name: 'Save to collection' })
  await icon.waitFor()
  const { x = 0, y = 0 } = (await icon.boundingBox()) ?? {}
  await page.touchscreen.tap(x - 8, y - 8)
  await page.getByRole('dialog').waitFor()
})

test.each([
  [320, 'de-DE', 'Herunterladen'],
  [390, 'ru-RU', 'Поддержать автора'],
  [768, 'ru-RU', 'Поддержать автора'],
])('long words have room beside a photo, %i points wide', async (width, locale, name) => {
  const page = await open('/media/10001', { locale, viewport: { width, height: 1024 } })
  const button = page.getByRole('button', { name })
  await button.waitFor()
  const { x = 0, width: length = 0 } = (await button.boundingBox()) ?? {}
  expect(x + length).toBeLessThanOrEqual(width)
  const cut = await page.evaluate(() =>
    Array.from(document.querySelectorAll('[role=button] [dir=auto]'))
      .filter((text) => text.checkVisibility({ visibilityProperty: true }))
      .filter(({ scrollWidth, clientWidth }) => scrollWidth > clientWidth)
      .map(({ textContent }) => textContent),
  )
  expect(cut).toEqual([])
})

test('a clip plays until it is touched', async () => {
  const page = await open('/media/10401')
  const isPaused = (state: boolean) =>
    page.waitForFunction((wanted) => {
      const video = document.querySelector('video')
      return video && video.currentTime > 0 && video.paused === wanted
    }, state)
  await isPaused(false)
  await press(page, 'Red panda on a branch')
  await isPaused(true)
})

test('of the photos below a photo only what shows is fetched', async () => {
  const page = await open('about:blank')
  expect(await findUnseenPictures(page)).toEqual([])
})

test('the last row of similar photos begins at the left, with the usual gaps', async () => {
  const page = await open('/media/10003', { viewport: { width: 1280, height: 800 } })
  const getEdges = async (name: string) => {
    const { x = 0, width = 0 } = (await page.getByRole('button', { name }).boundingBox()) ?? {}
    return [x, x + width]
  }
  expect(await getEdges('Mountain gorilla among leaves')).toEqual([561, 811])
  expect(await getEdges('Black and white cow in a meadow')).toEqual([205, 539])
})

test('until a photo comes, a square tile stands for it in its own shape', async () => {
  const page = await open('/u/7', { viewport: { width: 1280, height: 800 } })
  await page.route('**/*w=1200*', () => {})
  await press(page, 'Suspension bridge lit at night')
  const { width = 0, height = 0 } =
    (await page.locator('img[alt=""][src*="10062"]').boundingBox()) ?? {}
  expect(width / height).toBeCloseTo(1200 / 1501, 2)
})

test('a photo whose file does not come says so, until it comes', async () => {
  const page = await open('about:blank')
  await page.clock.install()
  await page.route('**/pictures/**', (route) => route.abort())
  await page.goto('/media/10003')
  const alert = page.getByRole('alert').filter({ hasText: 'went wrong while loading' })
  await alert.waitFor()

  await page.unroute('**/pictures/**')
  // A bad line loses single pictures, and the browser goes on counting as online.
  await page.clock.fastForward(60_000)
  await alert.waitFor({ state: 'detached' })
})

test('a medium that does not exist says so and leads back', async () => {
  const page = await open('/media/1')
  await page.getByRole('alert').filter({ hasText: 'couldn’t find this photo' }).waitFor()
  await press(page, 'Go back')
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor()
})
