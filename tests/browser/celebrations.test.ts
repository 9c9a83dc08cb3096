import type { Page } from 'playwright-core'
import { findBarriers, signIn, startBrowser, waitForStorage } from './open'

const password = 'blue-harbour'
// The story only has a page for heroes if it is about the year of their newest badge: the current one.
const config = { base_feature_year_in_review: String(new Date().getUTCFullYear()) }
const { test, open } = startBrowser({ password, config })

async function openLink(path: string) {
  const page = await open('/signup')
  await signIn(page, { password })
  await page.waitForURL('/me')
  await waitForStorage(page, 'signed in')
  await page.goto(path)
  return page
}

/** A worker draws the confetti, so the content of the canvas can only be read from a copy. */
const seeConfetti = (page: Page) =>
  page.waitForFunction(() => {
    const canvas = document.querySelector('canvas')
    if (!canvas) return false
    const { width, height } = canvas
    const copy = new OffscreenCanvas(width, height).getContext('2d')
    copy?.drawImage(canvas, 0, 0)
    return copy?.getImageData(0, 0, width, height).data.some(Boolean)
  })

const turn = (page: Page) => page.keyboard.press('ArrowRight')
const press = (page: Page, name: string) => page.getByRole('button', { name }).click()

test('a milestone is celebrated from its link to its end, and again from the notifications', async () => {
  const page = await openLink('/milestone/2500000')
  const headline = page.getByRole('heading', { name: '2.5 million' })
  await headline.waitFor()
  await seeConfetti(page)
  // The headline rises from below: wait until it is in its place, where it must fit the window.
  await page.waitForFunction(() => {
    const box = document.querySelector('[role=heading], h1, h2')?.getBoundingClientRect()
    return box && box.top > 0 && box.bottom < 400 && box.left >= 0 && box.right <= innerWidth
  })
  await turn(page)
  await press(page, 'Upload more')
  await page.getByRole('dialog').waitFor()
  expect(await findBarriers(page)).toEqual([])
  await page.keyboard.press('Escape')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await turn(page)

  await press(page, 'Notifications')
  await page.getByRole('tab', { name: 'General' }).click()
  await press(page, 'You’ve reached a milestone!')
  await headline.waitFor()
  await page.goBack()
  await page.getByText('Tap to celebrate').waitFor()
})

test('a year is told from its link to its end', async () => {
  const page = await openLink('/yearinreview/57')
  for (const text of [
    'Hi Maya!',
    / views$/,
    / downloads$/,
    'You’re an Ombrix Hero',
    '57 uploads',
    'These were your topics',
    'What a year!',
    'Thousands of new photos and videos',
    'Seen everywhere',
    'Downloaded around the world',
    'Ready for another year, Maya?',
  ]) {
    await page.getByRole('heading', { name: text }).waitFor()
    // Pauses the story while the test looks at the page.
    await page.keyboard.press('Space')
    expect(await findBarriers(page)).toEqual([])
    await turn(page)
  }
  await page.getByRole('button', { name: 'Notifications' }).waitFor()
})

test('a visitor has no year and no milestone, and goes on', async () => {
  const page = await open('/yearinreview/12')
  await press(page, 'Close')
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor()
  await page.goto('/milestone/20000')
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor()
})
