import type { Page } from 'playwright-core'
import sharp from 'sharp'
import { findBarriers, holdRequests, signIn, startBrowser } from './open'

const password = 'blue-harbour'
const { test, open, control } = startBrowser({ password })

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

async function makePhoto(name: string, width = 2500, height = 1700) {
  const image = sharp({ create: { width, height, channels: 3, background: '#2a7f9e' } })
  return { name, mimeType: 'image/jpeg', buffer: await image.jpeg().toBuffer() }
}
type Photo = Awaited<ReturnType<typeof makePhoto>>

/** Opens the app for someone who has uploaded nothing yet. */
async function openNew() {
  const page = await open('/signup')
  await signIn(page, { email: 'new@example.com', password })
  await page.getByRole('heading', { name: 'Nora' }).waitFor()
  return page
}

async function pick(page: Page, ...photos: Photo[]) {
  await page.getByRole('tab', { name: 'Upload' }).click()
  await page.getByRole('checkbox', { checked: false }).click()
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    page.getByRole('dialog').getByRole('button', { name: 'Upload', exact: true }).click(),
  ])
  await chooser.setFiles(photos)
}

test('photos are described while they travel; once confirmed, their maker and others find them', async () => {
  const page = await openNew()
  const tooSmall = makePhoto('small.jpg', 1000, 800)
  await pick(page, ...(await Promise.all([makePhoto('a.jpg'), tooSmall, makePhoto('b.jpg')])))
  await page.getByText('at least 4 megapixels').filter({ visible: true }).waitFor()
  await page.getByRole('heading', { name: '1 of 2' }).waitFor()

  await page.getByPlaceholder('Add Title').fill('Harbour wall')
  await page.getByPlaceholder('Enter Location').fill('helsinki')
  const place = page.getByRole('option').first()
  await place.click({ position: { x: 100, y: 20 } })
  // The next field lies just below, and takes a press that comes so soon.
  await page.getByPlaceholder('Add a tag').click({ position: { x: 100, y: 5 } })
  await page.keyboard.type('harbour, quiet blue')
  await page.keyboard.press('Enter')
  await button(page, 'Apply to all uploads').click()
  expect(await findBarriers(page)).toEqual([])

  await page.getByRole('tab', { name: 'b.jpg' }).click()
  await button(page, 'Delete: harbour').click()
  await page.getByPlaceholder('Add Title').fill('Open water')
  await button(page, 'Submit').click()

  await page.getByText('Congratulations!').waitFor()
  expect(await findBarriers(page)).toEqual([])
  await page.keyboard.press('Escape')
  const titles = ['Harbour wall', 'Open water']
  for (const title of titles) await button(page, title).waitFor()

  const visitor = await open('/search/quiet%20blue')
  for (const title of titles) await button(visitor, title).waitFor()
})

test('a photo that can’t be sent keeps what was told about it, until it is deleted', async () => {
  const page = await openNew()
  await control('faults', { path: '/upload-target/*', status: 500 })
  await pick(page, await makePhoto('a.jpg'))
  const title = page.getByPlaceholder('Add Title')
  await title.fill('Harbour wall')
  await page.getByText('This upload failed.').waitFor()
  expect(await title.inputValue()).toBe('Harbour wall')

  await page.getByRole('checkbox').last().scrollIntoViewIfNeeded()
  await button(page, 'Submit').click()
  await page.getByRole('tab', { name: 'Upload' }).click()
  const start = page.getByRole('heading', { name: '1 of 1' })
  await start.waitFor()
  expect((await start.boundingBox())?.y).toBeGreaterThan(0)

  await button(page, 'Delete').click()
  await page.waitForURL('/')
  await page.getByRole('tab', { name: 'Upload' }).click()
  await page.getByRole('dialog', { name: 'Share your work' }).waitFor()
})

test('a photo is sent after an outage, when the form is closed', async () => {
  const page = await openNew()
  await control('faults', { path: '/upload-target/*', status: 500, times: 6 })
  await pick(page, await makePhoto('a.jpg'))
  await page.getByPlaceholder('Add Title').fill('Harbour wall')
  await page.getByText('This upload failed.').waitFor()

  const release = await holdRequests(page, '**/upload-target/*')
  await button(page, 'Submit').click()
  await page.getByText('Uploading 1 file…').waitFor()
  expect(await page.getByText('Share your first picture').count()).toBe(0)
  release()
  await page.getByText('Congratulations!').waitFor()
  await page.keyboard.press('Escape')
  await button(page, 'Harbour wall').waitFor()
})

test('uploads can be given up before the service has said where to send them', async () => {
  const page = await openNew()
  const release = await holdRequests(page, '**/uploads/url')
  await pick(page, await makePhoto('a.jpg'), await makePhoto('b.jpg'))
  await page.getByRole('heading', { name: '1 of 2' }).waitFor()

  await page.goBack()
  await button(page, 'Keep uploading').click()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await page.keyboard.press('Escape')
  await button(page, 'Cancel uploads').waitFor()
  expect(await findBarriers(page)).toEqual([])
  await button(page, 'Cancel uploads').click()
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor()

  const answer = page.waitForResponse('**/uploads/url')
  release()
  await answer
  await page.getByRole('tab', { name: 'Upload' }).click()
  await page.getByRole('dialog', { name: 'Share your work' }).waitFor()
})
