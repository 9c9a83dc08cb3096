import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import sharp from 'sharp'
import { findBarriers, signIn, startBrowser } from './open'

const password = 'blue-harbour'
const folder = mkdtempSync(join(tmpdir(), 'camera-'))
const film = join(folder, 'film.mjpeg')
afterAll(() => rmSync(folder, { recursive: true }))

const { test, open, control } = startBrowser({ password }, [
  '--use-fake-device-for-media-stream',
  '--use-fake-ui-for-media-stream',
  `--use-file-for-fake-video-capture=${film}`,
])

test('a visitor attends a meetup through the sign-in, after a refusal, and leaves it again', async () => {
  const page = await open('/events/302')
  const button = (name: string) => page.getByRole('button', { name, exact: true }).last()
  /** Sheets keep the focus until they have left. */
  const sheetsToLeave = () => page.getByRole('dialog').first().waitFor({ state: 'detached' })
  await button('Get a free ticket').click()
  await page.waitForURL('/signup')
  // Going back from the sign-up leads to the meetup.
  await page.goBack()
  await button('Get a free ticket').click()
  await signIn(page, { email: 'new@example.com', password })
  // After the sign-in, the meetup opens its sheet by itself.
  await control('faults', { path: '/api/v3/events/302/join', status: 403, times: 1 })
  await button('Confirm').click()
  await button('Get a free ticket').click()
  await button('Confirm').click()
  await page.getByText('You’re on the list!').waitFor()
  await button('Continue').press('Enter')

  // The button that led to the sheets is disabled by now: the keyboard goes on from its place.
  await button('Ticket').waitFor()
  await sheetsToLeave()
  await page.keyboard.press('Tab')
  await button('Ticket').and(page.locator(':focus')).press('Enter')
  await page.getByRole('img', { name: 'Ticket' }).waitFor()
  expect(await findBarriers(page)).toEqual([])
  await button('Close').click()

  // As after a new release, which has no use for the code of this one. The reload brings it back.
  await page.route('**/assets/*.js', (route) => route.abort())
  await page.route('/events/302', async (route) => {
    await page.unroute('**/assets/*.js')
    await route.continue()
  })
  await button('Add to calendar').click()
  await button('OK').click()
  await Promise.all([page.waitForEvent('load'), button('Add to calendar').click()])

  const saving = page.waitForEvent('download')
  await button('Add to calendar').click()
  const entry = readFileSync(await (await saving).path(), 'utf8')
  expect(entry).toContain('UID:meetup-302@')
  expect(entry).toMatch(/DTSTART:\d{8}T\d{6}\r?\n/)

  await page.reload()
  await button('Leave event').click()
  await page.getByText('Leave this event?').waitFor()
  await button('Leave event').click()
  await page.getByText('You have left this event.').waitFor()
  await button('Get a free ticket').waitFor()
  await sheetsToLeave()

  // The list of all who come takes the place of the page, and gives it back with the focus where it was.
  await button('See all attendees').press('Enter')
  await button('Follow').waitFor()
  await page.locator(':focus', { hasText: 'Attendees' }).waitFor()
  await page.keyboard.press('Escape')
  await button('See all attendees').and(page.locator(':focus')).waitFor()
})

test('the host’s camera reads the ticket of a guest, and knows it again', async () => {
  const openAs = async (email: string) => {
    const page = await open('/signup')
    await signIn(page, { email, password })
    await page.waitForURL('/me')
    await page.goto('/events/302')
    return page
  }
  const guest = await openAs('maya@example.com')
  await guest.getByRole('button', { name: 'Ticket', exact: true }).click()
  const picture = await guest.getByRole('img', { name: 'Ticket' }).getAttribute('src')
  const code = await sharp(Buffer.from(picture?.split(',')[1] ?? '', 'base64'))
    .resize(280)
    .toBuffer()
  const place = { width: 640, height: 480, fit: 'contain', background: '#999' } as const
  await sharp(code).resize(place).jpeg().toFile(film)

  await control('faults', { path: '/api/v3/events/302/attendees/check_in', delay_ms: 1000 })
  const host = await openAs('host@example.com')
  await host.getByRole('button', { name: 'Scan tickets' }).click()
  const welcome = host.getByText('Welcome, Maya Lindqvar!')
  await welcome.waitFor()
  const since = Date.now()
  await host.getByText('This ticket has already been checked in.').waitFor()
  // The ticket is still in view.
  expect(Date.now() - since).toBeGreaterThan(2000)
})
