import type { Browser } from 'playwright-core'
import { onPhone, type Phone, slowDown, slowNetwork, touch } from './browser'
import { compare, type Row } from './figures'

declare global {
  /** A finger from outside the page. */
  var tap: (x: number, y: number) => Promise<void>
}

export const rows: readonly Row[] = [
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
export const measureFirstTap = (browser: Browser, origin: string) =>
  compare(
    () => measure(browser, origin),
    () => measure(browser, `${origin}/reference/like.html`),
  )

const measure = (browser: Browser, url: string) =>
  onPhone(browser, async (phone) => {
    const { page } = phone
    await page.exposeFunction('tap', (x: number, y: number) => touch(phone, { x, y }))
    await slowDown(phone)
    await slowNetwork(phone)
    const getScript = weighScripts(phone)
    await page.goto(url, { waitUntil: 'commit' })
    const answer = await page.evaluate(tapLike)
    return { script: getScript() / 1000, answer: answer / 1000 }
  })

/** Counts the bytes of all scripts that have come over the network, also of those fetched ahead. */
function weighScripts({ device }: Phone) {
  const scripts = new Set<string>()
  let bytes = 0
  device.on('Network.responseReceived', ({ requestId, type, response }) => {
    // The page itself is little else than a script.
    if (type === 'Document' || response.mimeType.endsWith('javascript')) scripts.add(requestId)
  })
  device.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (scripts.has(requestId)) bytes += encodedDataLength
  })
  return () => bytes
}

/** Runs in the page: taps the first photograph's button as soon as it shows, and again until the prompt does. */
function tapLike() {
  /** How long each tap may take, in milliseconds, and all of them together. */
  const patience = 200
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
    let isPatient = false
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
      const button = isPatient ? undefined : findButton()
      if (button) {
        isPatient = true
        tap(...button).then(() => setTimeout(() => (isPatient = false), patience))
      }
      requestAnimationFrame(look)
    })
  })
}
