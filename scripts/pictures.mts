// `npm run pictures`: takes the screens that the README opens with, from the built app on its local service.
import type { AddressInfo } from 'node:net'
import sharp from 'sharp'
import { serve } from '../backend/main'
import { readSettings } from '../backend/settings'
import { openBrowser } from '../bench/browser'

const FILE = 'docs/screens.webp'
/** Of a phone; the screens stand side by side. */
const SIZE = { width: 390, height: 844 }
const GAP = 24
const draw = (look: string) =>
  Buffer.from(
    `<svg width="${SIZE.width}" height="${SIZE.height}"><rect width="100%" height="100%" rx="32" ${look}/></svg>`,
  )
const frame = [
  { input: draw('fill="none" stroke="#ccc" stroke-width="3"') },
  { input: draw(''), blend: 'dest-in' as const },
]

const settings = readSettings()
const server = await serve('dist/web', 0, settings)
const browser = await openBrowser()
const page = await browser.newPage({
  baseURL: `http://localhost:${(server.address() as AddressInfo).port}`,
  viewport: SIZE,
  locale: 'en-US',
  isMobile: true,
  hasTouch: true,
})

await page.goto('/login')
await page.getByLabel('Email').fill('maya@example.com')
await page.getByLabel('Password', { exact: true }).fill(settings.password)
await page.keyboard.press('Enter')
await page.waitForURL('**/me')

const pictures: Buffer[] = []
for (const path of ['/', '/search/birds', '/media/10005', '/challenges/402', '/me']) {
  await page.goto(path)
  await page.waitForLoadState('networkidle')
  pictures.push(
    await sharp(await page.screenshot())
      .composite(frame)
      .png()
      .toBuffer(),
  )
}
await browser.close()
server.close()

const width = pictures.length * (SIZE.width + GAP) - GAP
await sharp({ create: { width, height: SIZE.height, channels: 4, background: '#0000' } })
  .composite(pictures.map((input, index) => ({ input, left: index * (SIZE.width + GAP), top: 0 })))
  .webp({ quality: 82 })
  .toFile(FILE)
console.log(`${FILE} shows the app as it is now.`)
