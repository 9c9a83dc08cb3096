import { decode } from 'jpeg-js'
import type { Browser, Page } from 'playwright-core'
import { inspect, onPhone, type Phone, sleep, slowDown } from './browser'
import { compare, type Row } from './figures'

export const rows: readonly Row[] = [
  { label: 'Frames a second while scrolling', figure: 'frames', target: 'at least 0.98' },
  { label: 'Main thread busy, %', figure: 'busy', target: 'at most 0.9' },
  { label: 'Frames over 50 ms, %', figure: 'slow', digits: 2, target: 'at most 0.5 %' },
  { label: 'Longest frame, ms', figure: 'longest', digits: 0, target: '' },
  { label: 'Blank area, %', figure: 'blank', digits: 2, target: '0 %' },
  { label: 'DOM nodes, end to start', figure: 'nodes', digits: 2, target: 'at most 1.1' },
]

const SPEED = 2000
const SECONDS = 10

/** A long grid that moves by 2,000 points a second. Both pages hold all of their media before. */
export const measureScrolling = (browser: Browser, origin: string) => {
  const measure = (url: string) => async () => ({
    ...(await scroll(browser, url, countFrames)),
    ...(await scroll(browser, url, findBlanks)),
  })
  return compare(measure(origin), measure(`${origin}/reference/grid.html`))
}

const scroll = <Found>(browser: Browser, url: string, measure: (phone: Phone) => Promise<Found>) =>
  onPhone(browser, async (phone) => {
    const { page } = phone
    await page.goto(url)
    await page.locator('img').first().waitFor()
    await loadAll(page)
    await slowDown(phone)
    await sleep(1500)
    return measure(phone)
  })

/** To the end of the feed, as long as it grows, and back to its start. */
const loadAll = (page: Page) =>
  page.evaluate(async () => {
    const isLong = (element: Element) =>
      element.scrollHeight > element.clientHeight &&
      /auto|scroll/.test(getComputedStyle(element).overflowY)
    const list =
      Array.from(document.querySelectorAll('#root *')).find(isLong) ?? document.documentElement
    const isQuiet = async (height: number) => {
      for (let i = 0; i < 30 && list.scrollHeight === height; i++)
        await new Promise((next) => setTimeout(next, 100))
      return list.scrollHeight === height
    }
    do list.scrollTop = list.scrollHeight
    while (!(await isQuiet(list.scrollHeight)))
    list.scrollTop = 0
  })

const move = ({ device }: Phone, seconds: number) =>
  device.send('Input.synthesizeScrollGesture', {
    x: 195,
    y: 500,
    yDistance: -SPEED * seconds,
    speed: SPEED,
    gestureSourceType: 'mouse',
    preventFling: true,
  })

async function countFrames(phone: Phone) {
  const before = await inspect(phone)
  const frames = await phone.page.evaluateHandle(() => {
    const times: number[] = []
    let way = 0
    let last = 0
    const follow = ({ target }: Event) => {
      const top = target instanceof Element ? target.scrollTop : scrollY
      way += Math.abs(top - last)
      last = top
    }
    addEventListener('scroll', follow, { capture: true, passive: true })
    const count = (time: number) => {
      times.push(time)
      requestAnimationFrame(count)
    }
    requestAnimationFrame(count)
    return { getTimes: () => times, getWay: () => way }
  })
  await move(phone, SECONDS)
  const [times, way] = await frames.evaluate(
    ({ getTimes, getWay }) => [getTimes(), getWay()] as const,
  )
  // A page at rest has perfect frames.
  if (way < 0.9 * SPEED * SECONDS) throw new Error(`The page has moved by ${way} points only.`)

  const after = await inspect(phone)
  const gaps = times.slice(1).map((time, i) => time - (times[i] ?? 0))
  const duration = (times.at(-1) ?? 0) - (times[0] ?? 0)
  return {
    frames: (1000 * gaps.length) / duration,
    busy: (100_000 * (after.busy - before.busy)) / duration,
    slow: (100 * gaps.filter((gap) => gap > 50).length) / gaps.length,
    longest: Math.max(...gaps),
    nodes: after.nodes / before.nodes,
  }
}

/** Taking pictures costs frames, so the search for blanks has a scroll of its own. */
async function findBlanks(phone: Phone) {
  const { page, device } = phone
  // What is missing shows in a colour that nothing else has: the cards themselves are white.
  await page.addStyleTag({
    content: `html, #root [style*="overflow"], #root [style*="overflow"] > div { background: #f0f !important }
      #root [style*="contain"] { background: #fff }`,
  })
  const shares: number[] = []
  device.on('Page.screencastFrame', ({ data, sessionId }) => {
    shares.push(getBlankShare(Buffer.from(data, 'base64')))
    void device.send('Page.screencastFrameAck', { sessionId })
  })
  const size = { maxWidth: 390, maxHeight: 844 }
  await device.send('Page.startScreencast', {
    format: 'jpeg',
    quality: 80,
    everyNthFrame: 8,
    ...size,
  })
  await move(phone, SECONDS / 2)
  await device.send('Page.stopScreencast')
  return { blank: (100 * shares.reduce((sum, share) => sum + share, 0)) / shares.length }
}

const SQUARE = 16

/** The share of squares with one colour that isn't white. Photographs have a grain. */
function getBlankShare(picture: Buffer) {
  const { width, height, data } = decode(picture, { useTArray: true })
  let blank = 0
  let all = 0
  for (let top = 0; top + SQUARE <= height; top += SQUARE) {
    for (let left = 0; left + SQUARE <= width; left += SQUARE) {
      let low = 255
      let high = 0
      for (let i = 0; i < SQUARE * SQUARE; i++) {
        const pixel = (top + Math.floor(i / SQUARE)) * width + left + (i % SQUARE)
        const green = data[4 * pixel + 1] ?? 0
        low = Math.min(low, green)
        high = Math.max(high, green)
      }
      all++
      if (high - low < 8 && high < 240) blank++
    }
  }
  return blank / all
}
