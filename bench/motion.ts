import type { Browser, Locator } from 'playwright-core'
import {
  findMilestone,
  onPhone,
  type Phone,
  signIn,
  sleep,
  throttleCpu,
  touch,
  turnWheel,
} from './browser'
import { compare, type Measure, type Row, rateFrames, type Setup } from './figures'

const toRows = (what: string): readonly Row[] => [
  { label: `Frames a second while ${what}`, figure: 'frames', target: 'at least 0.98' },
  { label: 'Of them over 50 ms, %', figure: 'slow', digits: 2, target: 'at most 0.5 %' },
]

const ROUNDS = 3

type Motion = {
  /** Selects the element that moves: the first match. */
  selector: string
  edge: 'top' | 'left'
  /** The least distance that it must move, in points. */
  way: number
  /** The moves there and back. */
  moves: readonly (() => Promise<unknown>)[]
}

type Step = (phone: Phone) => Promise<unknown>

/** The frame rate of animations in the app, compared with a plain page at rest. */
export const motion = ({ browser, origin }: Setup): readonly Measure[] => {
  const toMeasure = (what: string, getGaps: () => Promise<readonly number[]>): Measure => ({
    rows: toRows(what),
    run: () =>
      compare(
        async () => rateFrames(await getGaps()),
        async () => rateFrames(await measureRest(browser, `${origin}/reference/viewer.html`)),
      ),
  })
  const move = (what: string, address: string, prepare: (phone: Phone) => Promise<Motion>) =>
    toMeasure(what, () => measure(browser, origin + address, prepare))
  const play = (what: string, address: string, prepare: Step, start: Step) =>
    toMeasure(what, () => watch(browser, origin, address, prepare, start))
  return [
    move('a sheet opens and closes', '/', prepareSheet),
    move('the tabs of a search are swiped', '/search/a', prepareTabs),
    move('the header hides and returns', '/', prepareHeader),
    move('a profile collapses and opens up', '/u/7', prepareProfile),
    play(
      'a story turns its page and its rows move',
      '/MonthlyStats',
      ({ page }) => page.getByText('Hi Maya!').waitFor(),
      ({ page }) => page.keyboard.press('ArrowRight'),
    ),
    play(
      'confetti falls',
      '/',
      (phone) => findMilestone(phone, origin),
      ({ page }) => page.getByRole('button', { name: 'You’ve reached a milestone!' }).click(),
    ),
  ]
}

async function prepareSheet(phone: Phone): Promise<Motion> {
  const { page } = phone
  await page.locator('#root [role=button]:has(img[alt]:not([alt=""]))').first().click()
  const button = await findMiddle(page.getByRole('button', { name: 'More details' }))
  return {
    selector: '[role=dialog] [style*=translateY]',
    edge: 'top',
    way: 300,
    moves: [() => touch(phone, button), () => touch(phone, { x: 195, y: 20 })],
  }
}

async function prepareTabs(phone: Phone): Promise<Motion> {
  await phone.page.locator('#root img:visible').first().waitFor()
  const swipe = (from: number, step: number) => () =>
    touch(phone, ...Array.from({ length: 16 }, (_, i) => ({ x: from + i * step, y: 500 })))
  return {
    selector: '[style*="pan-y"] > [style*=translateX]',
    edge: 'left',
    way: 350,
    moves: [swipe(345, -20), swipe(45, 20)],
  }
}

async function prepareHeader(phone: Phone): Promise<Motion> {
  await phone.page.locator('#root img').first().waitFor()
  return {
    selector: '#root [aria-label=Notifications]',
    edge: 'top',
    way: 100,
    moves: [() => turnWheel(phone, 100, 200), () => turnWheel(phone, -100, 200)],
  }
}

async function prepareProfile(phone: Phone): Promise<Motion> {
  await phone.page.getByRole('tab', { name: /Media/ }).waitFor()
  return {
    selector: '[role=tab][aria-label^=Media]',
    edge: 'top',
    way: 200,
    moves: [() => turnWheel(phone, 350, 700), () => turnWheel(phone, -350, 700)],
  }
}

async function findMiddle(element: Locator) {
  // Scrolls to it, and waits until it stands still.
  await element.click({ trial: true })
  const { x = 0, y = 0, width = 0, height = 0 } = (await element.boundingBox()) ?? {}
  return { x: x + width / 2, y: y + height / 2 }
}

/** The milliseconds between the frames of all its moves. */
const measure = (browser: Browser, url: string, prepare: (phone: Phone) => Promise<Motion>) =>
  onPhone(browser, async (phone) => {
    await phone.page.goto(url)
    const { moves, way, ...what } = await prepare(phone)
    await sleep(1000)
    await throttleCpu(phone)
    const gaps: number[] = []
    for (const move of Array.from({ length: ROUNDS }, () => moves).flat()) {
      const watch = await phone.page.evaluateHandle(follow, what)
      await move()
      const found = await watch.evaluate(({ finish }) => finish())
      // Without a real motion the frames would be perfect, so a page at rest or a jump counts as an error.
      if (found.way < way || found.steps < 2)
        throw new Error(
          `${what.selector} has moved by ${found.way} points in ${found.steps} steps.`,
        )
      gaps.push(...found.gaps)
    }
    return gaps
  })

/** Runs in the page. The frames at rest after the last step don't count. */
function follow({ selector, edge }: Pick<Motion, 'selector' | 'edge'>) {
  /** An element that isn't there counts as just out of sight. */
  const getPlace = () =>
    Math.min(
      document.querySelector(selector)?.getBoundingClientRect()[edge] ?? innerHeight,
      innerHeight,
    )
  const start = getPlace()
  const times: number[] = []
  let place = start
  let steps = 0
  let counted = 0
  let frame = requestAnimationFrame(function look(time) {
    times.push(time)
    const next = getPlace()
    if (Math.abs(next - place) >= 0.5) {
      place = next
      steps++
      counted = times.length
    }
    frame = requestAnimationFrame(look)
  })
  return {
    async finish() {
      // The rest is counted in frames, not in time, since a single long frame isn't a rest.
      while (times.length - counted < (steps ? 15 : 300)) await new Promise(requestAnimationFrame)
      cancelAnimationFrame(frame)
      const gaps = times.slice(1, counted).map((time, i) => time - (times[i] ?? 0))
      return { gaps, steps, way: Math.abs(place - start) }
    },
  }
}

/** The milliseconds between the frames of what plays by itself, from the press that starts it. */
const watch = (browser: Browser, origin: string, address: string, prepare: Step, start: Step) =>
  onPhone(browser, async (phone) => {
    await signIn(phone, origin)
    await phone.page.goto(origin + address)
    await prepare(phone)
    await sleep(1000)
    await throttleCpu(phone)
    const gaps = countGaps(phone, 240)
    await start(phone)
    // If nothing played, the frames would be perfect.
    await phone.page.waitForFunction(() => document.getAnimations().length > 2)
    return gaps
  })

const countGaps = ({ page }: Phone, count: number) =>
  page.evaluate(async (count) => {
    const times: number[] = []
    while (times.length <= count) times.push(await new Promise(requestAnimationFrame))
    return times.slice(1).map((time, i) => time - (times[i] ?? 0))
  }, count)

const measureRest = (browser: Browser, url: string) =>
  onPhone(browser, async (phone) => {
    await phone.page.goto(url)
    await sleep(1000)
    await throttleCpu(phone)
    return countGaps(phone, 120)
  })
