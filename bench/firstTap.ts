import type { Browser } from 'playwright-core'
import { onPhone, throttleCpu, throttleNetwork, touch, weighScripts } from './browser'
import { compare, type Measure, type Row, type Setup } from './figures'

declare global {
  /** Taps from outside the page, as a finger does. */
  var tap: (x: number, y: number) => Promise<void>
}

const rows: readonly Row[] = [
  {
    label: 'Script fetched before Home answers, as sent, KB',
    figure: 'script',
    digits: 0,
    target: 'at most 240',
  },
  {
    label: 'From navigation until the first Like opens the prompt, s',
    figure: 'answer',
    target: 'at most 3.0',
  },
]

/** How long a visitor with an empty cache and a slow network waits until a tap does something. */
export const firstTap = ({ browser, origin }: Setup): readonly Measure[] => [
  {
    rows,
    run: () =>
      compare(
        () => measure(browser, origin),
        () => measure(browser, `${origin}/reference/like.html`),
      ),
  },
]

const measure = (browser: Browser, url: string) =>
  onPhone(browser, async (phone) => {
    const { page } = phone
    await page.exposeFunction('tap', (x: number, y: number) => touch(phone, { x, y }))
    await throttleCpu(phone)
    await throttleNetwork(phone)
    await phone.device.send('Network.enable')
    const getScripts = weighScripts(phone)
    await page.goto(url, { waitUntil: 'commit' })
    const answer = await page.evaluate(tapLike)
    const script = [...getScripts().values()].reduce((sum, bytes) => sum + bytes, 0)
    return { script: script / 1000, answer: answer / 1000 }
  })

/** Runs in the page: taps the first photograph's button as soon as it shows, and again until the prompt does. */
function tapLike() {
  /** How long each tap may take, in milliseconds, and all of them together. */
  const timeout = 200
  const limit = 120_000

  function findButton() {
    // Touches go through the cover, but nobody sees what lies beneath.
    if (document.getElementById('cover')) return undefined
    const button = document.querySelector('#root [aria-label=Like]')
    const { x = 0, y = 0, width = 0, height = 0 } = button?.getBoundingClientRect() ?? {}
    const middle = [x + width / 2, y + height / 2] as const
    return button?.contains(document.elementFromPoint(...middle)) ? middle : undefined
  }

  return new Promise<number>((answer, fail) => {
    let isWaiting = false
    requestAnimationFrame(function look() {
      const title = document.querySelector('[role=dialog] [role=heading]')
      if (title && title.getBoundingClientRect().top < innerHeight) {
        answer(performance.now())
        return
      }
      if (performance.now() > limit) {
        fail(new Error('Like has not opened the prompt.'))
        return
      }
      const button = isWaiting ? undefined : findButton()
      if (button) {
        isWaiting = true
        tap(...button).then(() => setTimeout(() => (isWaiting = false), timeout))
      }
      requestAnimationFrame(look)
    })
  })
}
