import { findBarriers, signIn, startBrowser } from './open'

const password = 'blue-harbour'
const { test, open, control } = startBrowser({ password })

test('a keyboard reacts to a photo, and asks who else did', async () => {
  const page = await open('/signup')
  await signIn(page, { password })
  await page.waitForURL('/me')
  await page.getByRole('tab', { name: 'Home' }).click()

  const reaction = page.getByRole('button', { name: 'Nice edit' }).first()
  const is = (pressed: boolean) => reaction.and(page.locator(`[aria-pressed=${pressed}]`)).waitFor()
  const count = await reaction.textContent()
  await control('faults', { path: '/api/v3/media/*/react', status: 422, times: 1 })
  const refused = page.waitForResponse((answer) => answer.url().endsWith('/react'))
  await reaction.press('Enter')
  await refused
  await is(false)
  expect(await reaction.textContent()).toBe(count)

  await reaction.press('Enter')
  await is(true)
  // Held down until the key repeats.
  await page.keyboard.down('Space')
  await page.keyboard.down('Space')
  const reactors = page.getByRole('dialog', { name: 'Nice edit' })
  await reactors.getByText('Maya Lindqvar').waitFor()
  await page.keyboard.up('Space')
  expect(await findBarriers(page)).toEqual([])

  await reactors.getByRole('tab', { name: 'Great composition' }).press('Enter')
  await page.getByRole('dialog', { name: 'Great composition' }).waitFor()
  await page.keyboard.press('Escape')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  expect(await reaction.getAttribute('aria-pressed')).toBe('true')
  expect(await reaction.evaluate((element) => element === document.activeElement)).toBe(true)
})
