import { readFileSync } from 'node:fs'
import type { Page } from 'playwright-core'
import sharp from 'sharp'
import { findBarriers, signIn, startBrowser, waitForStorage } from './open'

const password = 'blue-harbour'
const { test, open } = startBrowser({ password })

/** Turns to the next page, and pauses it while the test looks at it. */
async function turn(page: Page) {
  await page.keyboard.press('ArrowRight')
  await page.keyboard.press('Space')
}

const COLUMNS = 39

/** The rough colours of the part between the icons at the top and the share button. */
async function look(picture: Buffer | string) {
  const pixels = await sharp(picture).resize(COLUMNS, 84).removeAlpha().raw().toBuffer()
  return pixels.subarray(11 * 3 * COLUMNS, 70 * 3 * COLUMNS)
}

test('the month is told from its link to its end, and a page is shared as it stands', async () => {
  const page = await open('/signup')
  await signIn(page, { password })
  await page.waitForURL('/me')
  await waitForStorage(page, 'signed in')
  await page.addInitScript(() => {
    // A browser may have a share sheet, but refuse to open it.
    Object.assign(navigator, { share: () => Promise.reject(new Error('Too late')) })
  })
  await page.goto('/MonthlyStats')
  await page.getByText('Hi Maya!').waitFor()

  // At the right edge, also the first click turns the page.
  await page.mouse.click(360, 420)
  await page.keyboard.press('Space')
  await page.getByText(/Your work has .+ views/).waitFor()
  await page.waitForFunction(() =>
    [...document.images].every(({ complete, naturalWidth }) => complete && naturalWidth > 0),
  )
  // In the middle of the animations, no row is where it began.
  await page.evaluate(() => {
    for (const motion of document.getAnimations()) {
      motion.pause()
      motion.currentTime = 15_000
    }
  })
  const shown = await look(await page.screenshot())
  const saved = page.waitForEvent('download')
  await page.getByRole('button', { name: 'Share' }).dblclick()
  const picture = await (await saved).path()
  expect(readFileSync(picture).subarray(0, 3)).toEqual(Buffer.from([0xff, 0xd8, 0xff]))
  const shared = await look(picture)
  const differences = shared.map((value, place) => Math.abs(value - (shown[place] ?? 0)))
  expect(differences.reduce((sum, value) => sum + value) / differences.length).toBeLessThan(4)

  // After a click, the space bar still pauses the story.
  await page.keyboard.press('Space')
  await page.getByRole('button', { name: 'Resume' }).waitFor()

  for (const title of ['downloaded', 'follow you', 'how far', 'Your top uploads']) {
    await turn(page)
    await page.getByText(title).waitFor()
    expect(await findBarriers(page)).toEqual([])
  }
  await page.keyboard.press('ArrowRight')
  await page.getByRole('button', { name: 'Notifications' }).waitFor()
})
