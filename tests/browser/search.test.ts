import type { Page } from 'playwright-core'
import { findBarriers, startBrowser } from './open'

const { test, open, control } = startBrowser()

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
const getField = (page: Page) => page.getByRole('combobox', { name: 'Search for amazing content' })
const getPlace = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).boundingBox()

test('a suggestion is picked, narrowed and scrolled, and a photo leads back to the same place', async () => {
  const page = await open('/search/red')
  await page.getByRole('tab', { name: /Photos \d/ }).waitFor()
  await press(page, 'Clear')
  await page.keyboard.type('natur')
  await page.getByRole('option', { name: 'nature', exact: true }).waitFor()
  expect(await findBarriers(page)).toEqual([])
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Enter')
  await page.waitForURL('/search/nature')

  await press(page, 'Filters')
  await page.getByRole('radio', { name: 'Landscape' }).click()
  expect(await findBarriers(page)).toEqual([])
  const second = page.waitForResponse(/search\/photos.*page=2.*orientation=landscape/)
  await press(page, 'Apply filters')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await page.mouse.move(195, 600)
  await page.mouse.wheel(0, 1000)
  const { data } = await (await second).json()
  const name = data[0].attributes.title
  const photo = page.getByRole('button', { name, exact: true })
  await photo.scrollIntoViewIfNeeded()
  const before = await getPlace(page, name)
  await photo.click()
  await page.waitForURL(`/media/${data[0].id}`)
  await page.getByRole('button', { name: 'Go back' }).last().waitFor()
  await page.goBack()
  await page.waitForURL('/search/nature')
  expect((await getPlace(page, name))?.y).toBeCloseTo(before?.y ?? 0, 0)

  // The tabs have made room for the photos, and come back with another search.
  await getField(page).fill('dogs')
  await page.keyboard.press('Enter')
  await page.getByRole('tab', { name: /People/ }).click()
  await page
    .getByRole('button', { name: /^Follow/ })
    .first()
    .click()
  await press(page, 'Join for free')
  await page.waitForURL('/signup')
  await page.goBack()
  await page.getByRole('tab', { name: /People/, selected: true }).waitFor()
})

test('back leads through the earlier searches, to the place of each, and the address names them', async () => {
  const page = await open('/search/nature')
  const photo = page.locator('button:has(img[src*=pictures]):visible').first()
  const isScrolledAway = async () => ((await photo.boundingBox())?.y ?? 0) < 0
  await photo.waitFor()
  await page.mouse.move(195, 600)
  await page.mouse.wheel(0, 700)
  while (!(await isScrolledAway()));
  for (const terms of ['qq&w=x#z', 'dogs']) {
    await getField(page).fill(terms)
    // A click on the button must not take the focus from the field.
    await page.getByRole('button', { name: 'Search', exact: true }).click()
    await page.waitForURL(`/search/${encodeURIComponent(terms)}`)
  }
  await page.goBack()
  await page.waitForURL('/search/qq%26w%3Dx%23z')
  await page.getByText('Sorry, we found nothing for "qq&w=x#z".').first().waitFor()
  await press(page, 'Go back')
  await page.waitForURL('/search/nature')
  await photo.waitFor()
  expect(await isScrolledAway()).toBe(true)
  await page.reload()
  await page.getByRole('tab', { name: /Photos \d/ }).waitFor()
  await press(page, 'Go back')
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor()
})

test('a tab that nobody has opened fetches neither pictures nor further pages', async () => {
  const page = await open('about:blank', { viewport: { width: 320, height: 568 } })
  const asked: string[] = []
  page.on('request', (request) => asked.push(request.url()))
  await page.goto('/search/nature')
  const clips = page.locator('[inert] img[src*=pictures]')
  await clips.first().waitFor({ state: 'attached' })
  await page.waitForLoadState('networkidle')
  const hidden = await clips.evaluateAll((all) => all.map((image) => image.getAttribute('src')))
  const isUnwanted = (address: string) => hidden.includes(address) || /videos.*page=2/.test(address)
  expect(asked.filter(isUnwanted)).toEqual([])

  // The titles have room beside their figures, or above.
  const tab = page.getByRole('tab', { name: 'Videos' })
  expect(await tab.getByText('Videos').evaluate((e) => e.scrollWidth <= e.clientWidth)).toBe(true)
  const next = page.waitForResponse(/videos.*page=2/)
  await tab.click()
  await next
})

test('a search that fails is tried again', async () => {
  await control('faults', { path: '/api/v3/search/photos', status: 503, times: 2 })
  const page = await open('/search/cats')
  for (let attempt = 0; attempt < 2; attempt++) {
    await page.getByRole('alert').filter({ hasText: 'something went wrong' }).waitFor()
    await press(page, 'Try again')
  }
  await page.getByRole('button', { name: /cat/i }).first().waitFor()
})
