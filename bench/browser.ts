import { type Browser, type CDPSession, chromium, type Page } from 'playwright-core'
import { readSettings } from '../backend/settings'

const CPU_SLOWDOWN = 4

export type Phone = { page: Page; device: CDPSession }

export const openBrowser = () =>
  chromium.launch({
    executablePath: process.env['CHROMIUM'] ?? '/usr/bin/chromium',
    args: ['--no-sandbox'],
  })

/** Gives `run` a page of an emulated phone with an empty cache, and closes it. */
export async function onPhone<Result>(browser: Browser, run: (phone: Phone) => Promise<Result>) {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
  })
  // The compiler adds calls of `__name` to functions, also to those that run in the page.
  await context.addInitScript({ content: 'globalThis.__name = (made) => made' })
  try {
    const page = await context.newPage()
    const device = await context.newCDPSession(page)
    await device.send('Performance.enable')
    return await run({ page, device })
  } finally {
    await context.close()
  }
}

export const throttleCpu = ({ device }: Phone) =>
  device.send('Emulation.setCPUThrottlingRate', { rate: CPU_SLOWDOWN })

/** A phone on the road: 1.6 Mbit/s down, 750 kbit/s up. */
export async function throttleNetwork({ device }: Phone) {
  await device.send('Network.enable')
  await device.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 150,
    downloadThroughput: 1_600_000 / 8,
    uploadThroughput: 750_000 / 8,
  })
}

/** The bytes of each script that comes over the network, as sent, also of those fetched ahead. */
export function weighScripts({ device }: Phone) {
  const addresses = new Map<string, string>()
  const scripts = new Map<string, number>()
  device.on('Network.responseReceived', ({ requestId, type, response }) => {
    // The page itself is little else than a script.
    if (type === 'Document' || response.mimeType.endsWith('javascript'))
      addresses.set(requestId, response.url)
  })
  device.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    const address = addresses.get(requestId)
    if (address) scripts.set(address, encodedDataLength)
  })
  return (): ReadonlyMap<string, number> => scripts
}

/** Signs in as the member who has everything. */
export async function signIn({ page }: Phone, origin: string) {
  await page.goto(`${origin}/login`)
  await page.getByLabel('Email').fill('maya@example.com')
  await page.getByLabel('Password').fill(readSettings().password)
  await page.keyboard.press('Enter')
  await page.waitForURL('**/me')
}

/** Opens a milestone once, and then finds the row among the notifications that plays it again. */
export async function findMilestone({ page }: Phone, origin: string) {
  await page.goto(`${origin}/milestone/2500000`)
  await page.getByRole('heading', { name: /million/ }).waitFor()
  await page.getByRole('button', { name: 'Close' }).click()
  await page.getByRole('button', { name: /otifications/ }).click()
  await page.getByRole('tab', { name: 'General' }).click()
  return page.getByRole('button', { name: 'You’ve reached a milestone!' })
}

/** Turns a wheel: down for a positive `distance`, at `speed` points a second. */
export const turnWheel = ({ device }: Phone, distance: number, speed: number) =>
  device.send('Input.synthesizeScrollGesture', {
    x: 195,
    y: 500,
    yDistance: -distance,
    speed,
    gestureSourceType: 'mouse',
    preventFling: true,
  })

/** A finger comes down on the first point, and leaves from the last. */
export async function touch({ device }: Phone, ...points: { x: number; y: number }[]) {
  for (const [i, point] of points.entries()) {
    const type = i ? 'touchMove' : 'touchStart'
    await device.send('Input.dispatchTouchEvent', { type, touchPoints: [point] })
  }
  await device.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}

async function getMetrics({ device }: Phone) {
  const { metrics } = await device.send('Performance.getMetrics')
  return (name: string) => metrics.find((metric) => metric.name === name)?.value ?? 0
}

/** For how many seconds the main thread has worked. */
export const getBusyTime = async (phone: Phone) => (await getMetrics(phone))('TaskDuration')

/** The heap, the DOM nodes and the listeners that are left after garbage collection. */
export async function inspect(phone: Phone) {
  for (const _ of [1, 2, 3]) await phone.device.send('HeapProfiler.collectGarbage')
  const read = await getMetrics(phone)
  return { heap: read('JSHeapUsedSize'), nodes: read('Nodes'), listeners: read('JSEventListeners') }
}

type Snapshot = {
  snapshot: { meta: { node_fields: string[]; node_types: [string[]] } }
  nodes: number[]
}

/** Bytes in what scripts hold: the heap without compiled code and the browser's own records. */
export async function weighObjects({ device }: Phone) {
  let text = ''
  const keep = ({ chunk }: { chunk: string }) => (text += chunk)
  device.on('HeapProfiler.addHeapSnapshotChunk', keep)
  await device.send('HeapProfiler.takeHeapSnapshot')
  device.off('HeapProfiler.addHeapSnapshotChunk', keep)

  const { snapshot, nodes }: Snapshot = JSON.parse(text)
  const {
    node_fields: fields,
    node_types: [types],
  } = snapshot.meta
  const read = (start: number, field: string) => nodes[start + fields.indexOf(field)] ?? 0
  let bytes = 0
  for (let start = 0; start < nodes.length; start += fields.length) {
    const type = types[read(start, 'type')]
    if (type !== 'code' && type !== 'native') bytes += read(start, 'self_size')
  }
  return bytes
}

export const sleep = (ms: number) => new Promise<void>((end) => setTimeout(end, ms))
