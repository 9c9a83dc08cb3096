import type { Browser } from 'playwright-core'
import { inspect, onPhone, type Phone, sleep, weighObjects } from './browser'
import { compare, type Row } from './figures'

export const rows: readonly Row[] = [
  { label: 'Left behind by each opened photo, KB', figure: 'heap', digits: 2, target: 'no more' },
  {
    label: 'Of that in objects, not compiled code, KB',
    figure: 'objects',
    digits: 2,
    target: 'no more',
  },
  { label: 'DOM nodes left behind by it', figure: 'nodes', digits: 2, target: '0' },
  { label: 'Listeners left behind by it', figure: 'listeners', digits: 2, target: '0' },
]

/** Until the browser has compiled most of what it will compile: that code counts as memory too. */
const WARM_UP = 60
const ROUNDS = 20

/** Opens a photo and goes back, again and again. */
export const measureOpening = (browser: Browser, origin: string) =>
  compare(
    () =>
      measure(browser, origin, async ({ page }) => {
        await page.locator('#root [role=button]:has(img[alt]:not([alt=""]))').first().click()
        await page.waitForURL('**/media/*')
        await page.getByRole('button', { name: 'Go back' }).last().waitFor()
        await page.goBack()
        await page.getByRole('tab', { name: 'Home', selected: true }).waitFor()
      }),
    () =>
      measure(browser, `${origin}/reference/viewer.html`, async ({ page }) => {
        await page.getByRole('button', { name: 'Open photo 3', exact: true }).click()
        await page.getByRole('button', { name: 'Close' }).click()
      }),
  )

const measure = (browser: Browser, url: string, open: (phone: Phone) => Promise<void>) =>
  onPhone(browser, async (phone) => {
    await phone.page.goto(url)
    const repeat = async (rounds: number) => {
      for (let i = 0; i < rounds; i++) await open(phone)
      await sleep(1000)
      return { ...(await inspect(phone)), objects: await weighObjects(phone) }
    }
    const before = await repeat(WARM_UP)
    const after = await repeat(ROUNDS)
    return {
      heap: (after.heap - before.heap) / 1024 / ROUNDS,
      objects: (after.objects - before.objects) / 1024 / ROUNDS,
      nodes: (after.nodes - before.nodes) / ROUNDS,
      listeners: (after.listeners - before.listeners) / ROUNDS,
    }
  })
