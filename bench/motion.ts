import { execSync } from 'node:child_process'
import type { AddressInfo } from 'node:net'
import type { Browser, Locator } from 'playwright-core'
import { serve } from '../backend/main'
import { onPhone, type Phone, sleep, slowDown, touch, turnWheel } from './browser'
import { compare, type Figures, type Row, rateFrames } from './figures'

const motions = {
  sheet: 'a sheet opens and closes',
  tabs: 'tabs are swiped',
  header: 'the header hides and returns',
  profile: 'a profile collapses and opens up',
}

export const rows: readonly Row[] = Object.entries(motions).flatMap(([name, what]) => [
  { label: `Frames a second while ${what}`, figure: `${name}Frames`, target: 'at least 0.98' },
  { label: 'Of them over 50 ms, %', figure: `${name}Slow`, digits: 2, target: 'at most 0.5 %' },
])

const ROUNDS = 3

type Motion = {
  /** What moves: the first element that fits. */
  selector: string
  edge: 'top' | 'left'
  /** How far it goes at least, in points. */
  way: number
  /** There, and back. */
  moves: readonly (() => Promise<unknown>)[]
}

/** The kit's motions, beside a plain page at rest. */
export async function measureMotion(browser: Browser, origin: string, folder: string) {
  const gallery = await serveGallery(`${folder}-gallery`)
  const galleryUrl = `http://localhost:${(gallery.address() as AddressInfo).port}/gallery`
  try {
    return await compare(
      async () => ({
        ...toFigures('sheet', await measure(browser, origin, prepareSheet)),
        ...toFigures('tabs', await measure(browser, galleryUrl, prepareTabs)),
        ...toFigures('header', await measure(browser, origin, prepareHeader)),
        ...toFigures('profile', await measure(browser, `${origin}/u/7`, prepareProfile)),
      }),
      async () => {
        const gaps = await measureRest(browser, `${origin}/reference/viewer.html`)
        return Object.assign({}, ...Object.keys(motions).map((name) => toFigures(name, gaps)))
      },
    )
  } finally {
    gallery.closeAllConnections()
    gallery.close()
  }
}

function toFigures(name: string, gaps: readonly number[]): Figures {
  const { frames, slow } = rateFrames(gaps)
  return { [`${name}Frames`]: frames, [`${name}Slow`]: slow }
}

/** Can go when a screen of the app has a pager. */
function serveGallery(folder: string) {
  execSync(`npm run export -- --outDir "${folder}"`, {
    env: { ...process.env, EXPO_PUBLIC_GALLERY: '1' },
    stdio: 'pipe',
  })
  return serve(folder, 0)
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
  const { page } = phone
  // Alone: other pieces of the gallery move by themselves.
  await page.getByRole('heading', { name: 'Tabs', exact: true }).evaluate((title) => {
    const group = title.parentElement
    for (const other of group?.parentElement?.children ?? [])
      if (other !== group && other instanceof HTMLElement) other.style.display = 'none'
  })
  const { y } = await findMiddle(page.getByText('photos 2', { exact: true }))
  const swipe = (from: number, step: number) => () =>
    touch(phone, ...Array.from({ length: 16 }, (_, i) => ({ x: from + i * step, y })))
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
    await slowDown(phone)
    const gaps: number[] = []
    for (const move of Array.from({ length: ROUNDS }, () => moves).flat()) {
      const watch = await phone.page.evaluateHandle(follow, what)
      await move()
      const found = await watch.evaluate(({ finish }) => finish())
      // A page at rest has perfect frames, and so has a jump.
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
  /** What isn't there counts as just out of sight. */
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
      // In frames, not in time: a long one is no rest.
      while (times.length - counted < (steps ? 15 : 300)) await new Promise(requestAnimationFrame)
      cancelAnimationFrame(frame)
      const gaps = times.slice(1, counted).map((time, i) => time - (times[i] ?? 0))
      return { gaps, steps, way: Math.abs(place - start) }
    },
  }
}

const measureRest = (browser: Browser, url: string) =>
  onPhone(browser, async (phone) => {
    await phone.page.goto(url)
    await sleep(1000)
    await slowDown(phone)
    return phone.page.evaluate(async () => {
      const times: number[] = []
      while (times.length <= 120) times.push(await new Promise(requestAnimationFrame))
      return times.slice(1).map((time, i) => time - (times[i] ?? 0))
    })
  })
