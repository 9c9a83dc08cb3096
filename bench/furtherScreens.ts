/*
 * Finds the screen that needs the most script beyond what Home has fetched. One signed-in phone
 * opens Home first and then each address in turn, and scripts are matched by URL against those of
 * Home. The heaviest addition becomes the figure.
 */
import type { Browser } from 'playwright-core'
import { onPhone, signIn, sleep, weighScripts } from './browser'
import { compare, type Measure, type Setup } from './figures'

/** One screen of each kind. They are opened as a member, since visitors see less of them. */
const addresses = [
  ...['/discover', '/search/a', '/community', '/me', '/settings', '/u/7', '/media/10003'],
  ...['/collections/yirmed1', '/challenges/401', '/events/301', '/blogs/501', '/post/20002'],
  ...['/MonthlyStats', '/milestone/2500000', '/yearinreview/57'],
]

const rows = [
  {
    label: 'Script that a further screen fetches, the most of all, KB',
    figure: 'script',
    digits: 0,
    target: 'at most 80',
  },
]

/** The lazy chunks that opening a screen adds to the scripts of Home. */
export const furtherScreens = ({ browser, origin }: Setup): readonly Measure[] => [
  {
    rows,
    // There is no reference page for this, so the second side yields no figures.
    run: () =>
      compare(
        () => measure(browser, origin),
        async () => ({}),
      ),
  },
]

const measure = (browser: Browser, origin: string) =>
  onPhone(browser, async (phone) => {
    await signIn(phone, origin)
    await phone.device.send('Network.enable')
    // Without the cache, a chunk shared by several screens is fetched again and counts for each of
    // them.
    await phone.device.send('Network.setCacheDisabled', { cacheDisabled: true })
    const open = async (address: string) => {
      const getScripts = weighScripts(phone)
      await phone.page.goto(origin + address)
      await phone.page.waitForLoadState('networkidle')
      await sleep(500)
      return new Map(getScripts())
    }
    const first = await open('/')
    let most = 0
    for (const address of addresses) {
      const scripts = await open(address)
      // If Home fetched A and a screen fetches A and C, of 30,000 bytes, the screen weighs 30 KB.
      const added = [...scripts].filter(([url]) => !first.has(url) && url !== origin + address)
      const weight = added.reduce((sum, [, bytes]) => sum + bytes, 0) / 1000
      if (process.env['ONLY']) console.log(`${address}: ${weight.toFixed(0)} KB`)
      most = Math.max(most, weight)
    }
    return { script: most }
  })
