import { readFileSync } from 'node:fs'
import type { Page } from 'playwright-core'
import sharp from 'sharp'
import { findBarriers, signIn, startBrowser, waitForStorage } from './open'

const password = 'blue-harbour'
const { open } = startBrowser({ password })

/** The next page, which then stands still for as long as the test looks at it. */
async function turn(page: Page) {
  await page.keyboard.press('ArrowRight')
  await page.keyboard.press('Space')
}

const COLUMNS = 39

/** Rough colours of what lies between the signs at the top and the share button. */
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
    // A browser may have a sheet and refuse to open it.
    Object.assign(navigator, { share: () => Promise.reject(new Error('Too late')) })
  })
  await page.goto('/MonthlyStats')
  await page.getByText('Hi Maya!').waitFor()

  await turn(page)
  await page.getByText(/Your work has .+ views/).waitFor()
  await page.waitForFunction(() =>
    [...document.images].every(({ complete, naturalWidth }) => complete && naturalWidth > 0),
  )
  // In the middle of their way, all rows stand elsewhere than at first.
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

  // The mouse has left the space bar to the story.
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
