import type { Page } from 'playwright-core'
import sharp from 'sharp'
import { findBarriers, holdRequests, startBrowser, waitForSaved } from './open'

const password = 'blue-harbour'
const { test, open, control, origin } = startBrowser({ password })

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const field = (page: Page, name: string) => page.getByRole('textbox', { name })
/** A row of the settings, by its beginning: its value may follow. */
const openRow = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`^${name}`) }).click()
const goBack = (page: Page) => button(page, 'Go back').click()

async function openSettings() {
  const page = await open('/login')
  await field(page, 'Email').fill('maya@example.com')
  await field(page, 'Password').fill(password)
  await button(page, 'Sign in').click()
  await page.waitForURL('/me')
  await button(page, 'Settings').click()
  return page
}

test('a refused edit waits to be corrected, and spoils no other', async () => {
  const page = await openSettings()
  await openRow(page, 'Email')
  await field(page, 'Email').fill('new@example.com')
  await page.keyboard.press('Enter')
  await page.getByText('Email: is already taken').waitFor()
  expect(await field(page, 'Email').inputValue()).toBe('new@example.com')
  await goBack(page)
  const isAsked = page.waitForEvent('dialog')
  await page.close({ runBeforeUnload: true })
  await (await isAsked).dismiss()

  await openRow(page, 'Maya Lindqvar')
  await field(page, 'First name').fill('')
  await button(page, 'Save').click()
  await page.getByText('First name: Please enter a value.').waitFor()
  await field(page, 'First name').fill('Maja')
  await button(page, 'Save').click()
  await page.getByText('Your changes have been saved.').waitFor()
  await page.reload()
  await button(page, 'Maja Lindqvar').waitFor()
  await page.getByRole('button', { name: 'Email maya@example.com' }).waitFor()
})

test('notifications are saved as fast as they are ticked, but for refused ones', async () => {
  const page = await openSettings()
  await openRow(page, 'Notifications')
  const boxes = page.getByRole('checkbox')
  const read = () => boxes.evaluateAll((all) => all.map((box) => box.ariaChecked))
  await boxes.first().waitFor()
  const before = await read()
  let pending = before.length
  const saved = page.waitForResponse(
    (answer) => answer.request().method() === 'PATCH' && --pending === 0,
  )
  for (const box of await boxes.all()) await box.click()
  await saved
  await page.getByText('Your changes have been saved.').waitFor()
  const after = before.map((value) => String(value !== 'true'))
  expect(await read()).toEqual(after)

  await control('faults', { path: '/api/v2/me', method: 'PATCH', status: 422 })
  await boxes.first().click()
  await page.getByText('This was not possible.').waitFor()
  expect(await read()).toEqual(after)
})

/** A photo that is stored on its side. Rotated by its EXIF orientation, it is red above blue. */
const takePhoto = (width: number, height: number) =>
  sharp({ create: { width: height, height: width, channels: 3, background: 'blue' } })
    .composite([
      {
        input: { create: { width: height / 2, height: width, channels: 3, background: 'red' } },
        gravity: 'west',
      },
    ])
    .withMetadata({ orientation: 6 })
    .jpeg()
    .toBuffer()

test('a new picture is cut to a square that stands upright', async () => {
  const page = await openSettings()
  await openRow(page, 'Maya Lindqvar')
  const picture = button(page, 'Avatar').locator('img')
  const old = await picture.getAttribute('src')
  const choose = async (name: string, buffer: Buffer) => {
    const opening = page.waitForEvent('filechooser')
    await button(page, 'Avatar').click()
    await (await opening).setFiles({ name, mimeType: 'image/jpeg', buffer })
  }

  await choose('notes.jpg', Buffer.from('Dear diary'))
  await page.getByText('Invalid file: notes.jpg').waitFor()
  await choose('empty.jpg', Buffer.alloc(0))
  await page.getByText('Invalid file: empty.jpg').waitFor()
  const photo = await takePhoto(6000, 8000)
  await choose('photo.jpg', photo)
  await button(page, 'Cancel').click()
  expect(await picture.getAttribute('src')).toBe(old)

  await choose('photo.jpg', photo)
  await button(page, 'select').click()
  await page.waitForFunction(([image, before]) => image?.getAttribute('src') !== before, [
    await picture.elementHandle(),
    old,
  ] as const)
  const { pathname } = new URL((await picture.getAttribute('src')) ?? '')
  const avatar = sharp(await (await fetch(origin() + pathname)).arrayBuffer())
  const { format, width, height, orientation } = await avatar.metadata()
  expect({ format, isSquare: width === height, orientation }).toEqual({
    format: 'jpeg',
    isSquare: true,
    orientation: undefined,
  })
  // One pixel for each half.
  const [red = 0, , blue = 0, lowerRed = 0, , lowerBlue = 0] = await avatar
    .resize(1, 2, { fit: 'fill' })
    .raw()
    .toBuffer()
  expect([red > blue, lowerBlue > lowerRed]).toEqual([true, true])
})

test('another language shows at once, and stays', async () => {
  const page = await open('/settings')
  await openRow(page, 'Language')
  await page.getByRole('radio', { name: /^Deutsch/ }).waitFor()
  expect(await findBarriers(page)).toEqual([])
  // The sheet covers the tab bar, so that nobody can open another tab in front of it.
  const isInReach = await page.getByRole('tab', { name: 'Home' }).evaluate((tab) => {
    const { x, y, width, height } = tab.getBoundingClientRect()
    return tab.contains(document.elementFromPoint(x + width / 2, y + height / 2))
  })
  expect(isInReach).toBe(false)
  await page.getByRole('radio', { name: /^Deutsch/ }).click()
  await button(page, 'Fertig').waitFor()
  await waitForSaved(page, 'settings', 'de-de')
  await page.reload()
  await page.getByRole('button', { name: 'Sprache Deutsch' }).waitFor()
})

test('an account that can’t be deleted stays, and who leaves it leaves nothing open', async () => {
  const page = await openSettings()
  await control('faults', { path: '/api/v3/me/delete_request', status: 422 })
  await button(page, 'Delete account').click()
  await button(page, 'Delete my account').waitFor()
  expect(await findBarriers(page)).toEqual([])
  const refuse = await holdRequests(page, '**/delete_request')
  await button(page, 'Delete my account').click()
  await page.getByRole('button', { name: 'Keep my account', disabled: true }).waitFor()
  refuse()
  await page.getByText('This was not possible.').waitFor()
  await button(page, 'Keep my account').click()

  await button(page, 'Sign out').click()
  await page.waitForURL('/')
  await page.getByRole('tab', { name: 'Profile' }).click()
  await page.waitForURL('/signup')
  await page.goBack()
  await page.waitForURL('/')
})
