import { execFile } from 'node:child_process'
import { mkdtempSync, rmSync } from 'node:fs'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { promisify } from 'node:util'
import { sendBuild } from '../../backend/build'
import { startBrowser } from './open'

const { test, open, origin } = startBrowser()

const first = 'dist/test'
/** The next release, which is built for a service on another host. */
const next = mkdtempSync(join(tmpdir(), 'release-'))

/** What the page's host has: the files of one release. */
let release = first
const host = createServer((request, response) => {
  // The first release expects the configuration on the page's own host.
  if (release === first && request.url === '/remote-config')
    response.writeHead(307, { Location: `${origin()}/remote-config` }).end()
  else void sendBuild(release, request, response)
})
const address = () => `http://localhost:${(host.address() as AddressInfo).port}`

beforeAll(async () => {
  await promisify(execFile)('npm', ['run', 'export', '--', '--outDir', next, '--bypass-lock'], {
    shell: process.platform === 'win32',
    env: {
      ...process.env,
      NODE_ENV: 'production',
      EXPO_PUBLIC_REMOTE_CONFIG_URL: `${origin()}/remote-config`,
    },
  })
  await new Promise<void>((ready) => host.listen(0, '127.0.0.1', ready))
})
afterAll(() => {
  host.close()
  host.closeAllConnections()
  rmSync(next, { recursive: true })
})

test('an open page outlives its release: what has gone comes with the next one, after another try', async () => {
  const page = await open(address())
  const download = page.locator('#root').getByRole('button', { name: 'Download' }).first()
  await download.waitFor()

  release = next
  await download.click()
  await page.getByText('Sorry, something went wrong').waitFor()
  await Promise.all([page.waitForEvent('load'), download.click()])
  await download.click()
  await page.getByRole('dialog').waitFor()
  await page.keyboard.press('Escape')

  release = first
  await page.getByRole('tab', { name: 'Explore' }).click()
  await page.getByRole('button', { name: 'Try again' }).click()
  await page.getByText('Browse by category').waitFor()
})

test('the first photographs are there before the app when the service is elsewhere', async () => {
  release = next
  const page = await open(`${address()}/robots.txt`)
  // The app starts a moment after the photographs are painted, so it can't start while the clock is paused.
  await page.clock.install()
  await page.clock.pauseAt(Date.now() + 60_000)
  await page.goto(address(), { waitUntil: 'commit' })
  await page.locator('#cover img').first().waitFor()
  await page.clock.resume()
  await page.locator('#cover').waitFor({ state: 'detached' })
})
