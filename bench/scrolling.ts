/*
 * Scrolls long lists with the wheel and reports frame rate, main thread load, blank area and the
 * growth of the DOM, beside a plain grid. Each scroll gets its own run of onPhone: open the page,
 * prepare it, slow the CPU, let it settle, then measure. What is prepared decides what is
 * measured, since a list that was loaded to its end scrolls without fetching further pages.
 */
import { findBlanks } from './blanks'
import {
  getBusyTime,
  inspect,
  onPhone,
  type Phone,
  signIn,
  sleep,
  throttleCpu,
  turnWheel,
} from './browser'
import { compare, type Measure, type Row, rateFrames, type Setup } from './figures'

/**
 * The base for the other tables, which replace the label and sometimes the target but keep the
 * figure.
 */
const FRAMES = {
  label: 'Frames a second while scrolling',
  figure: 'frames',
  target: 'at least 0.98',
}
const BUSY = { label: 'Main thread busy, %', figure: 'busy', target: 'at most 0.75' }

const rows: readonly Row[] = [
  FRAMES,
  BUSY,
  { label: 'Frames over 50 ms, %', figure: 'slow', digits: 2, target: 'at most 0.5 %' },
  { label: 'Longest frame, ms', figure: 'longest', digits: 0, target: '' },
  { label: 'Blank area, %', figure: 'blank', digits: 2, target: '0 %' },
  { label: 'Blank area while pages load, %', figure: 'blankLoading', digits: 2, target: '0 %' },
  { label: 'DOM nodes, end to start', figure: 'nodes', digits: 2, target: 'at most 1.1' },
]
const searchRows: readonly Row[] = [
  { ...FRAMES, label: 'Frames a second in search results' },
  { ...BUSY, label: 'Main thread busy there, %' },
]
const postRows: readonly Row[] = [
  { ...FRAMES, label: 'Frames a second in a community' },
  { ...BUSY, label: 'Main thread busy there, %', target: 'at most 1.0' },
]

/** Points a second. */
const FAST = 2000
const READING = 500
const SECONDS = 10

type Step<Found> = (phone: Phone) => Promise<Found>

/** Long grids that move. Taking pictures costs frames, so each search for blanks has a scroll of its own. */
export const scrolling = ({ browser, origin }: Setup): readonly Measure[] => {
  const grid = `${origin}/reference/grid.html`
  const scroll = <Found>(address: string, prepare: Step<unknown>, find: Step<Found>) =>
    onPhone(browser, async (phone) => {
      await phone.page.goto(address)
      await phone.page.locator('#root img:visible').first().waitFor()
      // Comes before the throttling, so that loading the whole feed isn't slowed down.
      await prepare(phone)
      await throttleCpu(phone)
      await sleep(1500)
      return find(phone)
    })
  const count =
    (address: string, prepare: Step<unknown> = loadAll) =>
    () =>
      scroll(address, prepare, countFrames)
  // The distance follows from the speed: 2000 points a second for 5 seconds are 10,000 points.
  const blanks = (speed: number, seconds: number) => (phone: Phone) =>
    findBlanks(phone, () => turnWheel(phone, speed * seconds, speed))
  // Makes three separate scrolls, one after another. The last prepares nothing, so pages still
  // load while it moves 500 × 20 = 10,000 points.
  const countAll = (address: string) => async () => ({
    ...(await count(address)()),
    blank: await scroll(address, loadAll, blanks(FAST, SECONDS / 2)),
    // Far enough to pass the end of the first page.
    blankLoading: await scroll(address, async () => {}, blanks(READING, 2 * SECONDS)),
  })
  return [
    { rows, run: () => compare(countAll(origin), countAll(grid)) },
    // Most of the media have an "a" in their words.
    { rows: searchRows, run: () => compare(count(`${origin}/search/a`), count(grid)) },
    { rows: postRows, run: () => compare(count(origin, joinCommunity), count(grid)) },
  ]
}

/** Members have the posts of their community on Home. */
async function joinCommunity(phone: Phone) {
  const { page } = phone
  // A step receives just the phone, so the origin is taken from the page that is already open.
  await signIn(phone, new URL(page.url()).origin)
  await page.getByRole('tab', { name: 'Home' }).click()
  await page.locator('[data-post]').first().waitFor()
  await loadAll(phone)
}

/** Scrolls to the end of the feed, as long as it grows, and back to its start. */
const loadAll = ({ page }: Phone) =>
  page.evaluate(async () => {
    const isLong = (element: Element) =>
      element.scrollHeight > element.clientHeight &&
      /auto|scroll/.test(getComputedStyle(element).overflowY)
    // The list at the point where the wheel turns, since covered screens have lists, too.
    const list = document.elementsFromPoint(195, 500).find(isLong) ?? document.documentElement
    // Waits up to 100 × 100 ms, about ten seconds, for the list to grow. It returns false as soon
    // as the height changes, and the loop below scrolls to the new end.
    const isQuiet = async (height: number) => {
      for (let i = 0; i < 100 && list.scrollHeight === height; i++)
        await new Promise((next) => setTimeout(next, 100))
      return list.scrollHeight === height
    }
    do list.scrollTop = list.scrollHeight
    while (!(await isQuiet(list.scrollHeight)))
    // The measured scroll needs the full length ahead of it.
    list.scrollTop = 0
  })

/**
 * Counts frames inside the page while the wheel turns outside it. The counters live in the page
 * behind a handle and are read once the scroll is over.
 */
async function countFrames(phone: Phone) {
  const before = await inspect(phone)
  const frames = await phone.page.evaluateHandle(() => {
    const times: number[] = []
    let way = 0
    let last = 0
    const follow = ({ target }: Event) => {
      // The document isn't an Element, so a scroll of the window is read from scrollY.
      const top = target instanceof Element ? target.scrollTop : scrollY
      way += Math.abs(top - last)
      last = top
    }
    // Scroll events of inner elements don't bubble, so they are caught in the capture phase.
    addEventListener('scroll', follow, { capture: true, passive: true })
    const count = (time: number) => {
      times.push(time)
      requestAnimationFrame(count)
    }
    requestAnimationFrame(count)
    return { getTimes: () => times, getWay: () => way }
  })
  // Read right before and right after the wheel, to keep the setup and the later pause out of the
  // difference.
  const start = await getBusyTime(phone)
  await turnWheel(phone, FAST * SECONDS, FAST)
  const busy = (await getBusyTime(phone)) - start
  const [times, way] = await frames.evaluate(
    ({ getTimes, getWay }) => [getTimes(), getWay()] as const,
  )
  // If the page didn't scroll, its frames would be perfect.
  if (way < 0.9 * FAST * SECONDS) throw new Error(`The page has moved by ${way} points only.`)

  // Lets late rendering settle before the nodes are counted again.
  await sleep(1000)
  const after = await inspect(phone)
  // Pairs each time with the one before it, so times of 0, 16 and 33 give gaps of 16 and 17.
  const gaps = times.slice(1).map((time, i) => time - (times[i] ?? 0))
  // In milliseconds, while the busy time counts as seconds, hence the factor below: 2.5 s busy in
  // 10,000 ms are 100,000 × 2.5 / 10,000 = 25 %.
  const duration = (times.at(-1) ?? 0) - (times[0] ?? 0)
  return {
    ...rateFrames(gaps),
    busy: (100_000 * busy) / duration,
    nodes: after.nodes / before.nodes,
  }
}
