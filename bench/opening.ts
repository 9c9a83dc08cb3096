/*
 * Measures what stays in memory after a screen has been opened and left again. Each measure
 * prepares one page, repeats the same round trip on it and compares two readings, so whatever a
 * round fails to release adds up. The reference does the same with the plain viewer, which opens
 * and closes a photo without navigation.
 */
import type { Browser, Page } from 'playwright-core'
import { findMilestone, inspect, onPhone, type Phone, signIn, sleep, weighObjects } from './browser'
import { compare, type Measure, type Row, type Setup } from './figures'

const toRows = (what: string): readonly Row[] => [
  { label: `Left behind by each opened ${what}, KB`, figure: 'heap', digits: 2, target: 'no more' },
  {
    label: 'Of that in objects, not compiled code, KB',
    figure: 'objects',
    digits: 2,
    target: 'no more',
  },
  { label: 'DOM nodes left behind by it', figure: 'nodes', digits: 2, target: '0' },
  { label: 'Listeners left behind by it', figure: 'listeners', digits: 2, target: '0' },
]

/** Rounds until the browser has compiled most of the code, which counts as memory, too. */
const WARM_UP = 60
/**
 * The growth is divided by this number, so the figures are per opening.
 */
const ROUNDS = 20

type Step = (phone: Phone) => Promise<unknown>

/** Opens a screen and goes back, again and again. */
export const opening = ({ browser, origin }: Setup): readonly Measure[] => {
  const toMeasure = (what: string, prepare: Step, open: Step): Measure => ({
    rows: toRows(what),
    run: () =>
      compare(
        () => measure(browser, prepare, open),
        () =>
          measure(
            browser,
            ({ page }) => page.goto(`${origin}/reference/viewer.html`),
            async ({ page }) => {
              await page.getByRole('button', { name: 'Open photo 3', exact: true }).click()
              await page.getByRole('button', { name: 'Close' }).click()
            },
          ),
      ),
  })
  // Navigates once. The rounds after it must stay in the same document, since a reload would throw
  // away what they left behind.
  const openHome: Step = ({ page }) => page.goto(origin)
  return [
    toMeasure('photo', openHome, async ({ page }) => {
      await page.locator('#root [role=button]:has(img[alt]:not([alt=""]))').first().click()
      await page.waitForURL('**/media/*')
      await page.getByRole('button', { name: 'Go back' }).last().waitFor()
      await goHome(page)
    }),
    toMeasure('profile', openHome, async ({ page }) => {
      await page.getByRole('button', { name: 'Maya Lindqvar' }).first().click()
      await page.waitForURL('**/u/*')
      await page.getByRole('tab', { name: /Media/ }).waitFor()
      await goHome(page)
    }),
    toMeasure(
      'story',
      async (phone) => {
        // The session must exist before the milestone is looked up.
        await signIn(phone, origin)
        await findMilestone(phone, origin)
      },
      async ({ page }) => {
        await page.getByRole('button', { name: 'You’ve reached a milestone!' }).click()
        await page.getByRole('heading', { name: /million/ }).waitFor()
        // The round ends where it began, with the milestone's button within reach of the next
        // click.
        await page.goBack()
        await page.getByRole('tab', { name: 'General' }).waitFor()
      },
    ),
  ]
}

/**
 * Waits until Home is the selected tab again, so that the next round doesn't click on a screen
 * that is still leaving.
 */
async function goHome(page: Page) {
  await page.goBack()
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor()
}

const measure = (browser: Browser, prepare: Step, open: Step) =>
  onPhone(browser, async (phone) => {
    await prepare(phone)
    const repeat = async (rounds: number) => {
      for (let i = 0; i < rounds; i++) await open(phone)
      // Gives timers and closing screens time to finish before the reading.
      await sleep(1000)
      return { ...(await inspect(phone)), objects: await weighObjects(phone) }
    }
    const before = await repeat(WARM_UP)
    // Goes on from the state of the first reading, so the difference covers these 20 rounds alone.
    // A heap that grew by 40,960 bytes gives 40,960 / 1024 / 20 = 2 KB each; one that shrank gives
    // a negative figure.
    const after = await repeat(ROUNDS)
    return {
      heap: (after.heap - before.heap) / 1024 / ROUNDS,
      objects: (after.objects - before.objects) / 1024 / ROUNDS,
      nodes: (after.nodes - before.nodes) / ROUNDS,
      listeners: (after.listeners - before.listeners) / ROUNDS,
    }
  })
