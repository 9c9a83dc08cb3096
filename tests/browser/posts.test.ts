import type { Page } from 'playwright-core'
import { findBarriers, signIn, startBrowser } from './open'

const password = 'blue-harbour'
const { test, open, refuseSession } = startBrowser({ password })

/** Covered screens stay in the page. */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true })

/** Closing the page asks first: without the question, it would be gone now. */
async function tryToClose(page: Page) {
  const isAsked = page.waitForEvent('dialog')
  await page.close({ runBeforeUnload: true })
  await (await isAsked).dismiss()
}

const text = 'A whole basket, and it chose the needles.'

test('a member writes a post from their media, sees it first, and edits it', async () => {
  const page = await open('/signup')
  await signIn(page, { password })
  await page.getByRole('tab', { name: /^Posts/ }).click()
  const firstPost = page.locator('[data-post]').filter({ visible: true }).first()
  await firstPost.waitFor()

  await page.getByRole('tab', { name: 'Upload' }).click()
  await button(page, 'Create a post').click()
  const media = page.getByRole('checkbox')
  await media.nth(1).click()
  await media.nth(0).click()
  expect(await findBarriers(page)).toEqual([])
  await button(page, 'Next').click()
  await page.getByRole('textbox').fill(text)
  expect(await findBarriers(page)).toEqual([])
  await tryToClose(page)

  // The browser's back does what the screen's own does.
  await page.goBack()
  await page.getByText('2 of 6 selected').waitFor()
  await page.goBack()
  await button(page, 'Keep writing').click()
  await button(page, 'Next').click()
  await refuseSession('POST /api/v3/posts')
  await button(page, 'Publish').click()
  await page.waitForURL('/signup')
  await tryToClose(page)
  await signIn(page, { password })
  await button(page, 'Publish').click()

  await page.waitForURL('/')
  await page.getByText('Your post has been published.').waitFor()
  const written = page.locator('[data-post]', { hasText: text }).filter({ visible: true })
  await written.waitFor()
  await page.getByRole('tab', { name: 'Profile' }).click()
  await firstPost.filter({ hasText: text }).waitFor()

  // The second click must not close what the first one has opened.
  await firstPost.getByRole('button', { name: 'What would you like to do?' }).dblclick()
  await button(page, 'Edit post').click()
  await page.getByRole('textbox').waitFor()
  await page.keyboard.type(' Of course.')
  await button(page, 'Save').click()
  await firstPost.filter({ hasText: `${text} Of course.` }).waitFor()
})
