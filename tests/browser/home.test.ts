import type { Page } from 'playwright-core'
import { expo } from '../../app.json'
import { signIn, signOut, startBrowser } from './open'

const password = 'blue-harbour'
const { test, open, control } = startBrowser({ password })

/** Where the photographs in view stand, once all have come and no place is empty. */
async function getPhotos(page: Page) {
  const photos = await page.waitForFunction(() => {
    const places = Array.from(
      document.querySelectorAll<HTMLImageElement>('#root img'),
      (image) => ({
        name: image.alt,
        isHere: image.complete && image.naturalWidth > 0,
        ...image.getBoundingClientRect().toJSON(),
      }),
    )
      .filter(({ width, bottom, top }) => width > innerWidth / 2 && bottom > 0 && top < innerHeight)
      .sort((a, b) => a.top - b.top)
    // The greatest height between two photographs: authors, buttons and the bars of the screen.
    const between = 225
    const edges = [0, ...places.flatMap(({ top, bottom }) => [top, bottom]), innerHeight]
    const isFull = edges.every((edge, i) => i % 2 === 0 || edge - (edges[i - 1] ?? 0) <= between)
    return places.length > 0 && isFull && places.every(({ isHere }) => isHere) && places
  })
  const places = (await photos.jsonValue()) || []
  return places.map(({ name, top, height }) => ({ name, top, height }))
}

/** Scrolls at once, whereas a wheel would go on for a while. */
const scroll = (page: Page, by: number) =>
  page.evaluate((top) => {
    document.querySelector('#root img')?.closest('[style*="overflow"]')?.scrollBy({ top })
  }, by)

/** Scrolls down until the header, and with it this tab, has left. While a list is new, the header comes back once more. */
async function scrollPastHeader(page: Page, tab: string) {
  const element = await page.getByRole('tab', { name: tab }).elementHandle()
  const isAway = () =>
    page
      .waitForFunction((tab) => (tab?.getBoundingClientRect().top ?? 0) < 0, element, {
        timeout: 2000,
      })
      .then(
        () => true,
        () => false,
      )
  await page.mouse.move(195, 500)
  do await page.mouse.wheel(0, 1000)
  while (!(await isAway()))
}

test('the feed goes on without an empty place, and keeps its place while a photo is open', async () => {
  const page = await open()
  const pages = new Set<string>()
  page.on('request', (request) => {
    if (request.url().includes('/api/v2/feed')) pages.add(request.url())
  })
  const first = await getPhotos(page)
  while (pages.size < 5) {
    await scroll(page, 1200)
    await getPhotos(page)
  }

  const before = await getPhotos(page)
  // Where it can be seen: a click on its middle could scroll to it first.
  const [{ top = 0, height = 0 } = {}] = before.filter(({ top, height }) => top + height > 250)
  await page.mouse.click(
    195,
    Math.max(top, 0) + (Math.min(top + height, 700) - Math.max(top, 0)) / 2,
  )
  await page.waitForURL('/media/*')
  await page.goBack()
  await page.waitForURL('/')
  expect(await getPhotos(page)).toEqual(before)

  while ((await getPhotos(page))[0]?.name !== first[0]?.name) await scroll(page, -2400)
})

test('cards are whole in the frame in which they come into view, at any speed', async () => {
  const page = await open()
  await getPhotos(page)
  const seen = await page.evaluate(async () => {
    const list = document.querySelector('#root img')?.closest('[style*="overflow"]')
    const middles = new Set<string>()
    for (const top of [...Array(40).fill(40), 2500, 300, 300, 300, -3500, -700]) {
      list?.scrollBy({ top })
      // The page hears of a scroll just before it paints.
      await new Promise(requestAnimationFrame)
      const card = document.elementFromPoint(5, 400)?.closest('[style*="contain: strict"]')
      middles.add(card?.textContent?.replace(/^.+(?=Follow)/, 'Name') ?? 'nothing')
    }
    return Array.from(middles)
  })
  expect(seen).toEqual(['NameFollowDownload'])
})

test('the first photographs are there before the app, in the places that it gives them', async () => {
  const page = await open('/remote-config')
  // The app starts a moment after the photographs are painted, so it can't start while the clock is paused.
  await page.clock.install()
  await page.clock.pauseAt(Date.now() + 60_000)
  const asked = page.waitForRequest('**/api/v2/feed')
  await page.goto('/', { waitUntil: 'commit' })
  expect((await asked).headers()).toMatchObject({
    'x-client-type': 'mobile',
    'x-client-version': expo.version,
  })
  const photo = page.locator('#cover img').nth(1)
  await photo.waitFor()
  const early = await photo.boundingBox()
  const address = await photo.getAttribute('src')

  await page.clock.resume()
  await page.locator('#cover').waitFor({ state: 'detached' })
  expect(await page.locator(`#root img[src="${address}"]`).boundingBox()).toEqual(early)
})

test('a photograph that doesn’t come keeps nobody from the app', async () => {
  const page = await open('about:blank')
  // Without a pause, a busy machine may start the app before the placeholder is there.
  await page.clock.install()
  await page.clock.pauseAt(Date.now() + 60_000)
  await page.route('**/pictures/**', () => {})
  await page.goto('/', { waitUntil: 'commit' })
  const cover = page.locator('#cover')
  await cover.waitFor()
  await page.clock.resume()
  await page.getByRole('tab', { name: 'Home' }).waitFor()
  await page.clock.fastForward(3000)
  await cover.waitFor({ state: 'detached' })
})

test('the followed feed comes after each sign-in, and has its header after each sign-out', async () => {
  const page = await open()
  await page.getByRole('tab', { name: 'Following' }).click()
  for (const _ of [1, 2]) {
    await page.getByRole('link', { name: 'Sign in' }).click()
    await signIn(page, { email: 'follower@example.com', password })
    await page.getByRole('tab', { name: 'Following', selected: true }).waitFor()
    await getPhotos(page)
    await scrollPastHeader(page, 'Trending')

    await page.getByRole('tab', { name: 'Profile' }).click()
    await signOut(page)
    await page.getByText('Sign in to see new work').waitFor()
    await page.getByRole('tab', { name: 'Following' }).click()
  }
})

test('whoever unfollows everybody far down the feed finds the header again', async () => {
  const page = await open()
  await page.getByRole('tab', { name: 'Following' }).click()
  await page.getByRole('link', { name: 'Sign in' }).click()
  await signIn(page, { email: 'follower@example.com', password })
  await getPhotos(page)
  await scrollPastHeader(page, 'Trending')
  // A click would scroll back to the button, and so to the header.
  const follow = page.getByRole('button', { name: 'Following', exact: true })
  await follow.first().dispatchEvent('click')
  await page.getByText('Follow people to see their new work here').waitFor()
  await page.getByRole('tab', { name: 'Trending' }).click()
  await getPhotos(page)
})

test('whoever signs in far down the feed finds the next one with its header', async () => {
  const page = await open()
  await getPhotos(page)
  await scroll(page, 2000)
  await page.getByRole('tab', { name: 'Profile' }).click()
  await signIn(page, { password })
  await page.waitForURL('/me')
  await page.getByRole('tab', { name: 'Home' }).click()
  await page.getByRole('button', { name: 'Everyone' }).click()
})

test('a feed that failed can be asked for again', async () => {
  await control('faults', { path: '/api/v2/feed', status: 422, times: 1 })
  const page = await open()
  await page.getByRole('button', { name: 'Try again' }).click()
  await getPhotos(page)
})

test('a keyboard comes to the bars before it comes to the endless feed', async () => {
  const page = await open()
  await getPhotos(page)
  for (const name of ['Home', 'Notifications', 'Trending', 'Maya Lindqvar']) {
    await page.keyboard.press('Tab')
    expect(await page.locator(':focus').ariaSnapshot()).toContain(`"${name}"`)
  }
})

test('a turned phone goes on showing what was in view', async () => {
  const page = await open('/', { hasTouch: true })
  await getPhotos(page)
  await scroll(page, 2000)
  const clip = page.getByRole('button', { name: 'Red panda on a branch', exact: true })
  await clip.scrollIntoViewIfNeeded()
  // It begins to play when the list is at rest.
  await clip.locator('video').waitFor()

  await page.setViewportSize({ width: 844, height: 390 })
  await page.waitForFunction(() => {
    const picture = document.querySelector('#root img[alt="Owl on a branch at dusk"]')
    const { top = -1 } = picture?.getBoundingClientRect() ?? {}
    return picture?.clientWidth !== 390 && top >= 0 && top < innerHeight / 2
  })
})

test('a tab of the notifications that is pressed as the header leaves brings it back', async () => {
  const page = await open('/notifications')
  await signIn(page, { password })
  await page.getByText('Earlier').waitFor()
  await scrollPastHeader(page, 'General')
  await page.getByRole('tab', { name: 'General' }).dispatchEvent('click')
  await page.getByRole('tab', { name: 'General', selected: true }).click()
})
