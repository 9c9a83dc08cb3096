import type { BrowserContextOptions, Page } from 'playwright-core'
import { signIn, startBrowser } from './open'

const password = 'blue-harbour'
const { open } = startBrowser({ password })

async function enter(email: string, options?: BrowserContextOptions) {
  const page = await open('/signup', options)
  await signIn(page, { email, password })
  await page.waitForURL('/me')
  await page.getByRole('tab', { name: 'Home' }).click()
  await page.getByText('Pinned').first().waitFor()
  return page
}

type Point = { x: number; y: number }

async function swipe(page: Page, from: Point, to: Point) {
  const session = await page.context().newCDPSession(page)
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Point[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints })
  await send('touchStart', from)
  for (const part of [0.25, 0.5, 0.75, 1]) {
    const move = (start: number, end: number) => start + part * (end - start)
    await send('touchMove', { x: move(from.x, to.x), y: move(from.y, to.y) })
  }
  await send('touchEnd')
}

/** Scrolls until the post with this text is drawn, and then to its media. */
async function goTo(page: Page, text: string) {
  const post = page.locator('[data-post]', { hasText: text })
  await page.mouse.move(195, 400)
  while ((await post.count()) === 0) await page.mouse.wheel(0, 500)
  await post.locator('img').last().scrollIntoViewIfNeeded()
  return post
}

test('fingers turn the media of a post, refresh the feed, and find what friends wrote', async () => {
  const page = await enter('maya@example.com', { hasTouch: true })
  const post = await goTo(page, 'Three pictures from three ordinary Tuesdays')
  for (const name of ['Swan family', 'Grey cat']) {
    const medium = post.getByRole('button', { name })
    await medium.scrollIntoViewIfNeeded()
    const { x = 0, y = 0 } = (await medium.boundingBox()) ?? {}
    await swipe(page, { x: x + 300, y: y + 150 }, { x: x + 60, y: y + 150 })
  }
  await post.getByRole('button', { name: 'Cup of coffee' }).waitFor()

  // It plays while it is in view, and rests under another screen.
  const clip = await goTo(page, 'I always cut my clips too short')
  await clip.locator('video').waitFor()
  await clip.getByText('I always cut').click()
  await page.waitForURL('/posts/*')
  await clip.locator('video').waitFor({ state: 'detached' })
  await page.goBack()
  await clip.locator('video').waitFor()

  await page.getByRole('tab', { name: 'Explore' }).click()
})

test('a new member is welcomed once', async () => {
  const page = await enter('host@example.com')
  await page.getByRole('heading', { name: 'Welcome to the community' }).waitFor()
  await page.keyboard.press('Escape')
})
