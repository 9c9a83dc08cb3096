import { type Browser, type CDPSession, chromium, type Page } from 'playwright-core'

const CPU = 4

export type Phone = { page: Page; device: CDPSession }

export const openBrowser = () =>
  chromium.launch({
    executablePath: process.env['CHROMIUM'] ?? '/usr/bin/chromium',
    args: ['--no-sandbox'],
  })

/** Gives `run` a page of a phone with an empty cache, and closes it. */
export async function onPhone<Result>(browser: Browser, run: (phone: Phone) => Promise<Result>) {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
  })
  // The compiler marks the names of functions with it, also of those that run in the page.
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

export const slowDown = ({ device }: Phone) =>
  device.send('Emulation.setCPUThrottlingRate', { rate: CPU })

/** What lives after the garbage is gone, and for how many seconds the main thread has worked. */
export async function inspect({ device }: Phone) {
  for (const _ of [1, 2, 3]) await device.send('HeapProfiler.collectGarbage')
  const { metrics } = await device.send('Performance.getMetrics')
  const read = (name: string) => metrics.find((metric) => metric.name === name)?.value ?? 0
  return {
    heap: read('JSHeapUsedSize'),
    nodes: read('Nodes'),
    listeners: read('JSEventListeners'),
    busy: read('TaskDuration'),
  }
}

export const sleep = (ms: number) => new Promise<void>((end) => setTimeout(end, ms))
