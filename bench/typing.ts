import type { Browser, Locator } from 'playwright-core'
import { onPhone, type Phone, signIn, sleep, throttleCpu } from './browser'
import { compare, type Measure, type Setup } from './figures'

const TEXT = 'two grey herons at the edge of a quiet lake'

/** The time from a key press to the paint of its letter, as the 95th percentile. */
export const typing = ({ browser, origin }: Setup): readonly Measure[] => {
  const toMeasure = (place: string, open: (phone: Phone) => Promise<Locator>): Measure => ({
    rows: [
      {
        label: `From a key in ${place} to its paint, ms`,
        figure: 'delay',
        target: 'at most 17 more',
      },
    ],
    run: () =>
      compare(
        () => measure(browser, open),
        () =>
          measure(browser, async ({ page }) => {
            await page.goto(`${origin}/reference/field.html`)
            return page.getByLabel('Text')
          }),
      ),
  })
  return [
    toMeasure('the search field', async ({ page }) => {
      await page.goto(`${origin}/search/a`)
      await page.locator('#root img:visible').first().waitFor()
      return page.getByRole('combobox')
    }),
    toMeasure('the composer', async (phone) => {
      const { page } = phone
      await signIn(phone, origin)
      await page.getByRole('tab', { name: 'Upload' }).click()
      await page.getByRole('button', { name: 'Create a post' }).click()
      await page.getByRole('checkbox').first().click()
      await page.getByRole('button', { name: 'Next' }).click()
      return page.getByRole('textbox')
    }),
  ]
}

const measure = (browser: Browser, open: (phone: Phone) => Promise<Locator>) =>
  onPhone(browser, async (phone) => {
    const field = await open(phone)
    await field.fill('')
    await sleep(1000)
    await throttleCpu(phone)
    const delays = await phone.page.evaluateHandle(watchKeys)
    await field.pressSequentially(TEXT, { delay: 120 })
    const sorted = (await delays.jsonValue()).sort((a, b) => a - b)
    if (sorted.length < TEXT.length) throw new Error('Not every key has been painted.')
    return { delay: sorted[Math.floor(0.95 * sorted.length)] ?? Number.NaN }
  })

/** Runs in the page. The first message after a frame comes when the frame has been drawn. */
function watchKeys() {
  const delays: number[] = []
  addEventListener(
    'keydown',
    ({ timeStamp }) =>
      requestAnimationFrame(() => {
        const { port1, port2 } = new MessageChannel()
        port1.onmessage = () => delays.push(performance.now() - timeStamp)
        port2.postMessage(null)
      }),
    true,
  )
  return delays
}
