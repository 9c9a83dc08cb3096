import { readFile } from 'node:fs/promises'
import type { Page } from 'playwright-core'
import sharp from 'sharp'
import { signIn, startBrowser } from './open'

const password = 'blue-harbour'
const { test, open } = startBrowser({ password })

const draw = (width = 2500, height = 1700) =>
  sharp({ create: { width, height, channels: 3, background: '#2a7f9e' } })
const text = async (content = 'No picture') => Buffer.from(content)

const isUpright = (picture: Element) =>
  picture instanceof HTMLImageElement && picture.naturalHeight > picture.naturalWidth

type File = { name: string; mimeType: string; buffer: Buffer }
const file = async (name: string, mimeType: string, buffer: Promise<Buffer>): Promise<File> => ({
  name,
  mimeType,
  buffer: await buffer,
})
const jpeg = (name: string, width?: number, height?: number) =>
  file(name, 'image/jpeg', draw(width, height).jpeg().toBuffer())

async function enter(email: string) {
  const page = await open('/signup')
  const communities = page.waitForResponse('**/me/communities')
  await signIn(page, { email, password })
  await page.getByRole('button', { name: 'Settings' }).waitFor()
  // Only members of a community choose what to add.
  await communities
  return page
}

const press = (page: Page, name: string) =>
  page.getByRole('dialog').getByRole('button', { name, exact: true }).click()

async function openPicker(page: Page) {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), press(page, 'Upload')])
  return chooser
}

test('each file of a pick is published as it is, or refused with the reason', async () => {
  const good = [
    { file: jpeg('sea.jpg'), size: [2500, 1700] },
    // Cameras can give different photos the same name.
    { file: jpeg('sea.jpg', 2600, 1700), size: [2600, 1700] },
    {
      file: file(
        'upright.jpg',
        'image/jpeg',
        draw().jpeg().withMetadata({ orientation: 6 }).toBuffer(),
      ),
      size: [1700, 2500],
    },
    { file: file('sea.png', 'image/png', draw(2400).png().toBuffer()), size: [2400, 1700] },
    { file: file('sea.webp', 'image/webp', draw(2700).webp().toBuffer()), size: [2700, 1700] },
    {
      file: file('clip.mp4', 'video/mp4', readFile('app/assets/videos/maintenance.mp4')),
      size: [480, 480],
    },
  ]
  const bad = [
    { file: jpeg('small.jpg', 1000, 800), reason: /at least 4 megapixels/ },
    {
      file: file('sea.gif', 'image/gif', draw().gif().toBuffer()),
      reason: /^Invalid file: sea.gif$/,
    },
    { file: file('notes.jpg', 'image/jpeg', text()), reason: /^Invalid file: notes.jpg$/ },
    { file: file('empty.jpg', 'image/jpeg', text('')), reason: /^Invalid file: empty.jpg$/ },
    { file: file('phone.heic', 'image/heic', text()), reason: /^Invalid file: phone.heic$/ },
    { file: file('broken.mp4', 'video/mp4', text()), reason: /^Invalid file: broken.mp4$/ },
    { file: file('letter.pdf', 'application/pdf', text()), reason: /^Invalid file: letter.pdf$/ },
  ]
  const page = await enter('new@example.com')
  await page.getByRole('tab', { name: 'Upload' }).click()
  await page.getByText('I make my photos and videos myself').click()
  const chooser = await openPicker(page)
  await chooser.setFiles(await Promise.all([...bad, ...good].map(({ file }) => file)))

  await page.getByText(`1 of ${good.length}`).waitFor()
  // The last ones show first; each that is closed makes room for another.
  const notes = page.getByRole('alert').filter({ visible: true })
  for (const { reason } of bad.toReversed()) {
    const note = notes.filter({ has: page.getByText(reason) })
    await note.getByRole('button', { name: 'Close' }).click()
  }
  await notes.waitFor({ state: 'detached' })
  const preview = page.getByRole('tab', { name: 'upright.jpg' }).locator('img')
  expect(await preview.evaluate(isUpright)).toBe(true)

  const sizes: unknown[] = []
  const areAllPublished = page.waitForRequest((request) => {
    if (!request.url().endsWith('/uploads/success')) return false
    const [{ width, height }] = request.postDataJSON().media
    return sizes.push([width, height]) === good.length
  })
  await page.getByRole('button', { name: 'Submit' }).click()
  await areAllPublished
  expect(sizes.sort()).toEqual(good.map(({ size }) => size).sort())
})

test('who closes the picker is back where they were, and has agreed for the next time', async () => {
  const page = await enter('new@example.com')
  const tab = page.getByRole('tab', { name: 'Upload' })
  await tab.click()
  await page.getByText('I make my photos and videos myself').click()
  await openPicker(page)
  await page.locator('input[type=file]').dispatchEvent('cancel')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await tab.click()
  await page.getByRole('checkbox', { checked: true }).waitFor()
  await openPicker(page)
})

test('a pick beyond the limit of the day takes what fits', async () => {
  const page = await enter('maya@example.com')
  await page.getByRole('button', { name: 'Upload', exact: true }).click()
  await page.getByRole('checkbox').click()
  const chooser = await openPicker(page)
  const photo = await jpeg('')
  await chooser.setFiles(Array.from({ length: 26 }, (_, i) => ({ ...photo, name: `${i + 1}.jpg` })))
  await page
    .getByText(/^26\.jpg was left out: 25 /)
    .filter({ visible: true })
    .waitFor()
  await page.getByText('1 of 25').waitFor()
})

test('members of a community choose between a post and an upload', async () => {
  const page = await enter('maya@example.com')
  const menu = page.getByRole('button', { name: 'Create a post' })
  const tab = page.getByRole('tab', { name: 'Upload' })
  await tab.focus()
  await page.keyboard.press('Enter')
  await menu.waitFor()
  await page.keyboard.press('Escape')
  await menu.waitFor({ state: 'detached' })
  await page.getByRole('tab', { name: 'Profile', selected: true }).waitFor()

  await tab.click()
  await menu.waitFor()
  // The user's own profile has such a button, too, further down.
  await page.getByRole('button', { name: 'Upload', exact: true }).first().press('Enter')
  await page.getByRole('dialog', { name: 'Share your work' }).waitFor()
})
