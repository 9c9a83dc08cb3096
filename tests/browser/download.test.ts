/*
 * Follows the download of a photo from the button through its sheet to the file on disk, and makes
 * single steps fail on the way: the file request, the loading of the sheet and the copying of a
 * link. Each failure has to be told to the user, and the first two must be recoverable without a
 * reload.
 */
import sharp from 'sharp'
import { findBarriers, startBrowser } from './open'

const { test, open } = startBrowser()

test('a photo is saved in the chosen size, after a failure too', async () => {
  const page = await open()
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
  await page.getByRole('button', { name: 'Download', exact: true }).first().click()
  await page.getByRole('button', { name: 'Download photo', exact: true }).waitFor()
  expect(await findBarriers(page)).toEqual([])
  await press('Download photo')
  await page.getByRole('radio', { name: 'Small' }).click()
  expect(await findBarriers(page)).toEqual([])

  await page.route('**/files/**', async (route) => {
    // Pictures may still be on their way.
    if (route.request().resourceType() !== 'fetch') return route.fallback()
    await route.fulfill({ status: 503 })
    // The route removes itself after its first failed fetch, so the retry below gets the real
    // answer.
    await page.unroute('**/files/**')
  })
  await press('Download photo')
  await page.getByRole('button', { name: 'Try again' }).waitFor()

  const saved = page.waitForEvent('download')
  // After the failure the same action has a new name, and exact matching makes that name part of
  // the test.
  await press('Download failed. Try again')
  const download = await saved
  expect(download.suggestedFilename()).toBe('ombrix-media-10001.jpeg')
  // Reads the saved file itself: Small has to give a picture 640 pixels wide, whatever the name of
  // the file says.
  expect(await sharp(await download.path()).metadata()).toMatchObject({
    format: 'jpeg',
    width: 640,
  })
  await page.getByRole('button', { name: 'Download photo again' }).waitFor()
  expect(await findBarriers(page)).toEqual([])
})

test('a photo stays in place when the sheet for it can’t be fetched', async () => {
  const page = await open('/media/10003')
  const download = page.getByRole('button', { name: 'Download', exact: true })
  await download.waitFor()
  // Goes offline only once the photo's page is there, so what can't be fetched is what the click
  // asks for.
  await page.context().setOffline(true)
  await download.click()
  await page.getByRole('alert').filter({ hasText: 'something went wrong' }).waitFor()

  await page.context().setOffline(false)
  await download.click()
  await page.getByRole('dialog').getByRole('button', { name: 'Download photo' }).waitFor()
})

test('a link that the browser refuses to copy says so', async () => {
  const page = await open('/media/10003')
  // As on a page without https.
  await page.evaluate(() => Object.defineProperty(navigator, 'clipboard', { value: undefined }))
  await page.getByRole('button', { name: 'Download', exact: true }).click()
  await page.getByRole('button', { name: 'Copy link' }).click()
  await page.getByRole('dialog').getByText('The link couldn’t be copied.').waitFor()
})
