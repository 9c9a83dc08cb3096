/*
 * Signs members in and checks their home feed: touch gestures on posts, a clip that comes and goes
 * with its screen, a refresh by pulling, and a welcome that appears once. enter brings each test
 * to a loaded feed, goTo then scrolls to a post by its text, and swipe sends raw touch events
 * through the DevTools protocol. The points are fixed screen positions, so goTo has to place the
 * post at the top before a finger goes down.
 */
import type { BrowserContextOptions, Page } from 'playwright-core'
import { findBarriers, signIn, startBrowser } from './open'

const password = 'blue-harbour'
const { test, open } = startBrowser({ password })

async function enter(email: string, options?: BrowserContextOptions) {
  const page = await open('/signup', options)
  await signIn(page, { email, password })
  await page.waitForURL('/me')
  await page.getByRole('tab', { name: 'Home' }).click()
  // Waits for a post to be drawn, so that callers can scroll or swipe at once.
  await page.getByText('Pinned').first().waitFor()
  return page
}

type Point = { x: number; y: number }

async function swipe(page: Page, from: Point, to: Point) {
  const session = await page.context().newCDPSession(page)
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Point[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints })
  await send('touchStart', from)
  // Moves in quarters of the way: from x 300 to 60 the finger passes 240, 180 and 120 before it
  // arrives at 60.
  for (const part of [0.25, 0.5, 0.75, 1]) {
    const move = (start: number, end: number) => start + part * (end - start)
    await send('touchMove', { x: move(from.x, to.x), y: move(from.y, to.y) })
  }
  // No points are passed, which says that no finger is left on the screen.
  await send('touchEnd')
}

/** Scrolls until the post with this text is drawn, and stands at the top. */
async function goTo(page: Page, text: string) {
  await page.evaluate(async (text) => {
    // The list grows while it is scrolled: until there is enough below the post, it can't come to the top.
    // Other screens may hold posts too.
    const list = document.elementFromPoint(195, 400)?.closest('[data-post]')?.parentElement
    // Starting at 1 makes the loop run at least once. It ends only when the post has some height
    // and its top rounds to 0.
    for (let top = 1; top !== 0; ) {
      const posts = [...(list?.children ?? [])]
      // While the post isn't in the list yet, the last one is scrolled to instead, which makes the
      // list grow.
      const post = posts.find(({ textContent }) => textContent?.includes(text)) ?? posts.at(-1)
      post?.scrollIntoView()
      await new Promise(requestAnimationFrame)
      if (post?.textContent?.includes(text) && post.clientHeight > 0)
        top = Math.round(post.getBoundingClientRect().top)
    }
  }, text)
  return page.locator('[data-post]:visible', { hasText: text })
}

test('fingers turn the media of a post, and ask for what is new', async () => {
  const page = await enter('maya@example.com', { hasTouch: true })
  await goTo(page, 'Three pictures from three ordinary Tuesdays')
  const middle = { x: 195, y: 350 }
  let last: string | undefined
  for (const _ of [1, 2, 3]) {
    const next = await page.waitForFunction(
      ({ x, y, last }) => {
        const name = document.elementFromPoint(x, y)?.closest('button')?.ariaLabel
        // A missing name or the one seen last gives a falsy value, so the wait goes on until a
        // different picture lies under the finger.
        return name !== last && name
      },
      { ...middle, last },
    )
    last = `${await next.jsonValue()}`
    await swipe(page, { ...middle, x: 300 }, { ...middle, x: 60 })
  }

  // The clip plays while it is in view, and stops under another screen.
  const clip = await goTo(page, 'I always cut my clips too short')
  await clip.locator('video').waitFor()
  await clip.getByText('I always cut').click()
  await page.getByRole('button', { name: 'Go back' }).waitFor()
  await clip.locator('video').waitFor({ state: 'detached' })
  await page.goBack()
  await clip.locator('video').waitFor()

  // The header has gone with the scrolling, and comes back for the keyboard.
  await page.getByRole('button', { name: 'Everyone' }).press('Enter')
  await page.getByRole('radio', { name: 'Following' }).click()
  await page.getByText('Pinned').first().waitFor()
  // Registered only after the Following feed is drawn, so that the request which loaded it isn't
  // taken for the refresh.
  const refreshed = page.waitForRequest(/followed=posts&page=1/)
  await swipe(page, { x: 195, y: 200 }, { x: 195, y: 500 })
  await refreshed
  await page.getByText('Pinned').first().waitFor()
})

test('a new member is welcomed once', async () => {
  const page = await enter('host@example.com')
  const welcome = page.getByRole('dialog')
  const turn = (name: string) => welcome.getByRole('button', { name, exact: true }).first().click()
  await welcome.getByText('Ellis Norwell').waitFor()
  expect(await findBarriers(page)).toEqual([])
  await turn('Next')
  await turn('Previous')
  // Next and Previous have led back to the first page; three more turns reach the last one, which
  // holds the closing button.
  for (const _ of [1, 2, 3]) await turn('Next')
  const told = page.waitForResponse(/acknowledgements/)
  await turn('Let’s go')
  await told

  await page.clock.install()
  await page.reload()
  await page.getByText('Pinned').first().waitFor()
  // Passes five seconds of page time at once, so a welcome that comes with a delay would have
  // shown by now.
  await page.clock.runFor(5000)
  expect(await welcome.count()).toBe(0)
})
