import { access } from 'node:fs/promises'
import type { Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { setTimeout as delay } from 'node:timers/promises'
import axe from 'axe-core'
import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright-core'
import { serve } from '../../backend/main'
import type { Settings } from '../../backend/settings'

/** Milliseconds without a frame after which a page counts as hanging. On a busy machine, one may take seconds. */
const HANGING = 30_000

/**
 * The built app in a browser of phone size, with a local service of its own. Errors in a page fail its test, and so do
 * accessibility violations of the screen on which it ends. Chromium is started with `args`, and without those of its
 * usual arguments that `ignoreDefaultArgs` names.
 */
export function startBrowser(
  settings?: Partial<Settings>,
  args?: string[],
  ignoreDefaultArgs?: string[],
) {
  let server: Server
  let browser: Browser
  const faults: string[] = []

  const launch = () =>
    chromium.launch({ executablePath: process.env['CHROMIUM'], args, ignoreDefaultArgs })
  const getPages = () => browser.contexts().flatMap((context) => context.pages())

  beforeAll(async () => {
    // Without a build, each journey would wait for a page that never comes.
    await access('dist/test/index.html')
    // The service comes last: if the browser were missing, it would keep the run from ending.
    browser = await launch()
    server = await serve('dist/test', 0, { review: 0, ...settings })
  })
  afterEach(async () => {
    await Promise.all(browser.contexts().map((context) => context.close()))
    await control('reset')
    expect(faults.splice(0)).toEqual([])
  })
  afterAll(async () => {
    await browser.close()
    server.close()
  })

  type Journey<Row extends unknown[] = []> = (...row: Row) => Promise<void>

  /** Whether a page stops drawing before the journey is over: a click waits for frames, too. */
  async function hangs(journey: Promise<void>): Promise<boolean> {
    const end = () => false
    const isOver = journey.then(end, end)
    for (;;) {
      const frames = getPages().map((page) =>
        page.evaluate('new Promise(requestAnimationFrame)').catch(() => {}),
      )
      const result = await Promise.race([
        isOver,
        delay(HANGING, true, { ref: false }),
        Promise.all(frames).then(() => delay(1000, 'drawn', { ref: false })),
      ])
      if (result !== 'drawn') return result === true
    }
  }

  /** A page that hangs takes its whole browser along, so the journey is played once more in a new one. */
  async function play(journey: Journey) {
    const walk = async () => {
      await journey()
      for (const page of getPages()) faults.push(...(await findBarriers(page)))
    }
    const first = walk()
    if (!(await hangs(first))) return first
    process.stderr.write(`↻ played again after a page hung: ${expect.getState().currentTestName}\n`)
    void browser.close()
    browser = await launch()
    await control('reset')
    faults.length = 0
    await walk()
  }

  /** Jest's `test`, for journeys. */
  const test = (name: string, journey: Journey) => globalThis.test(name, () => play(journey))
  test.each = ((rows: readonly unknown[]) => (name: string, journey: Journey<unknown[]>) =>
    globalThis.test.each(rows)(name, (...row: unknown[]) =>
      play(() => journey(...row)),
    )) as jest.Each

  const origin = () => `http://localhost:${(server.address() as AddressInfo).port}`

  /** Sends a control call to the service, for example to start maintenance. */
  const control = (call: string, body: object = {}) =>
    fetch(`${origin()}/stand-in/${call}`, { method: 'POST', body: JSON.stringify(body) })

  /**
   * Lets the service refuse the session at the next such call, and only there. After `end-sign-ins`, a read that is still
   * on its way could open the sign-in before the journey presses anything.
   */
  const refuseSession = (call: string) => {
    const [method, path] = call.split(' ')
    return control('faults', { method, path, status: 401, times: 1 })
  }

  /** A new visitor at this address. */
  async function open(path = '/', options: BrowserContextOptions = {}): Promise<Page> {
    const context = await browser.newContext({
      baseURL: origin(),
      viewport: { width: 390, height: 844 },
      locale: 'en-US',
      ...options,
    })
    // Shorter than a test's time, so that a failure tells what was waited for.
    context.setDefaultTimeout(60_000)
    const page = await context.newPage()
    page.on('pageerror', (fault) => faults.push(String(fault.stack)))
    await page.goto(path)
    return page
  }

  return { test, open, control, refuseSession, origin }
}

/**
 * The serious accessibility violations of what a page shows now, each with the elements that have it. A test that passes
 * through a sheet or a screen expects none there. The theme's colours are given, so their contrast is left out.
 */
export async function findBarriers(page: Page): Promise<string[]> {
  if (!(await page.evaluate('!!window.axe'))) await page.evaluate(axe.source)
  const { violations } = await page.evaluate<axe.AxeResults>(
    `axe.run({ rules: { 'color-contrast': { enabled: false }, 'link-in-text-block': { enabled: false } }, resultTypes: ['violations'] })`,
  )
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .map(({ help, nodes }) => [help, ...nodes.slice(0, 5).map(({ html }) => html)].join('\n  '))
}

/** Opens the page of a photo, and returns the addresses of the pictures that it fetches and doesn't show. */
export async function findUnseenPictures(page: Page): Promise<string[]> {
  const asked: string[] = []
  page.on('request', (request) => /pictures.*&h=/.test(request.url()) && asked.push(request.url()))
  await page.goto('/media/10003')
  await page.getByRole('button', { name: 'Indian rhinoceros by a river' }).waitFor()
  await page.waitForLoadState('networkidle')
  const shown = await page.evaluate(() => Array.from(document.images, ({ src }) => src))
  return asked.filter((address) => !shown.includes(address))
}

type Member = { email?: string; password: string }

/** Signs in from the sign-up screen, with the keyboard alone: the return key leads from field to field. */
export async function signIn(page: Page, { email = 'maya@example.com', password }: Member) {
  await page.getByRole('link', { name: 'Already have an account? Sign in' }).click()
  await page.getByLabel('Email').fill(email)
  await page.keyboard.press('Enter')
  await page.keyboard.type(password)
  await page.keyboard.press('Enter')
}

/** Keeps requests from the service until the given function is called: a delay would be too short on a slow machine. */
export async function holdRequests(page: Page, address: string) {
  let release = () => {}
  const isReleased = new Promise<void>((resolve) => {
    release = resolve
  })
  await page.route(address, async (route) => {
    await isReleased
    await route.continue()
  })
  return release
}

/** Signs out. The user's own profile must be open. */
export async function signOut(page: Page) {
  await page.getByRole('button', { name: 'Settings', exact: true }).click()
  await page.getByRole('button', { name: 'Sign out', exact: true }).click()
}

/** Polls storage until a slice of the state has this text there: writes are throttled, and a reload can come before. */
export const waitForSaved = (page: Page, slice: string, text: string) =>
  page.evaluate(
    async ([key, text]) => {
      const result = <Value>(request: IDBRequest<Value>) =>
        new Promise<Value>((resolve) =>
          request.addEventListener('success', () => resolve(request.result)),
        )
      const database = await result(indexedDB.open('ombrix'))
      const texts = () => database.transaction('texts').objectStore('texts')
      while (!`${await result(texts().get(key))}`.includes(text));
    },
    [`@ombrix:persist:${slice}`, text] as const,
  )

/** Polls storage for the session: a script leaves a page sooner than it is encrypted and written, or removed. */
export const waitForStorage = (page: Page, state: 'signed in' | 'signed out') =>
  page.evaluate(
    async (count) => {
      const result = <Value>(request: IDBRequest<Value>) =>
        new Promise<Value>((resolve) =>
          request.addEventListener('success', () => resolve(request.result)),
        )
      const database = await result(indexedDB.open('ombrix-secrets'))
      const secrets = () => database.transaction('secrets').objectStore('secrets')
      while ((await result(secrets().count('@ombrix:persist:auth'))) !== count);
    },
    state === 'signed in' ? 1 : 0,
  )
