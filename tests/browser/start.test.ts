import { findBarriers, holdRequests, startBrowser } from './open'

const { test, open, control, origin } = startBrowser()
const shows = (page: Awaited<ReturnType<typeof open>>, name: string) =>
  page.getByRole('tab', { name, selected: true }).waitFor()

test('the app opens on Home, and the tabs, the address and the back button go together', async () => {
  const page = await open()
  await shows(page, 'Home')

  await page.getByRole('tab', { name: 'Explore' }).click()
  await page.waitForURL('/discover')
  await page.reload()
  await shows(page, 'Explore')

  await page.goBack()
  await shows(page, 'Home')
  expect(page.url()).toBe(`${origin()}/`)
})

test('the upload tab asks a visitor to sign up', async () => {
  const page = await open()
  await page.getByRole('tab', { name: 'Upload' }).click()
  await page.waitForURL('/signup')
  await page.getByRole('dialog').getByRole('button', { name: 'Not now' }).click()
  await page.goBack()
  await shows(page, 'Home')
})

test('a page for members asks a visitor to sign up', async () => {
  const page = await open('/me')
  await page.waitForURL('/signup')
  // The back button of a browser skips history entries that were added before the first user gesture.
  const countSteps = () => page.evaluate<number>('history.length')
  const before = await countSteps()
  await page.keyboard.press('Shift')
  expect(await countSteps()).toBeGreaterThan(before)
  await page.goBack()
  await shows(page, 'Home')
})

test('texts follow the language of the browser', async () => {
  const page = await open('/', { locale: 'de-DE' })
  await page.getByRole('tab', { name: 'Entdecken' }).waitFor()
  expect(await page.locator('html').getAttribute('lang')).toBe('de-de')
})

test('a start that takes long says so', async () => {
  const page = await open('about:blank')
  const answer = await holdRequests(page, '**/remote-config')
  await page.goto('/')
  await page.getByText('Loading').waitFor()
  answer()
  await shows(page, 'Home')
})

test('an app that is too old for the service asks for an update', async () => {
  const page = await open('about:blank')
  await page.route('**/remote-config', async (route) => {
    const response = await route.fetch()
    const json = { ...(await response.json()), base_required_min_version: '99.0.0' }
    await route.fulfill({ response, json })
  })
  await page.goto('/')
  const dialog = page.getByRole('dialog', { name: 'Upgrade now' })
  const update = dialog.getByRole('button', { name: 'Update' })
  await update.waitFor()
  expect(await findBarriers(page)).toEqual([])
  await Promise.all([page.waitForEvent('load'), update.click()])
  await dialog.getByRole('button', { name: 'No, thanks' }).click()
  await shows(page, 'Home')
})

test('an app that does not arrive can be asked for again', async () => {
  const page = await open('about:blank')
  const script = '**/assets/index-*.js'
  await page.route(script, (route) => route.abort())
  await page.goto('/discover')
  const again = page.getByRole('button', { name: 'Try again' })
  await again.waitFor()
  await page.unroute(script)
  await again.click()
  await shows(page, 'Explore')
})

test('photos that come late are drawn by the app alone', async () => {
  await control('faults', { path: '/api/v2/feed', delay_ms: 1500, times: 1 })
  const page = await open()
  await page.locator('#root img').first().waitFor()
  await page.locator('#cover').waitFor({ state: 'detached' })
})

test('the app opens in a browser that forbids to store anything', async () => {
  const page = await open('about:blank')
  await page.addInitScript(() => {
    const get = () => {
      throw new DOMException('Forbidden', 'SecurityError')
    }
    for (const name of ['localStorage', 'indexedDB']) Object.defineProperty(window, name, { get })
  })
  await page.goto('/discover')
  await shows(page, 'Explore')
})

test('maintenance keeps the app closed', async () => {
  await control('maintenance', { on: true })
  const page = await open('/discover')
  await page.getByText('spring cleaning').waitFor()
})
