import sharp from 'sharp'
import { findBarriers, signIn, startBrowser } from './open'

const password = 'blue-harbour'
const { test, open } = startBrowser({ password })

test('a visitor finds a challenge at the end of the row, joins it through sign-in, and sees the entry there', async () => {
  const page = await open('/community')
  const button = (name: string) => page.getByRole('button', { name, exact: true })
  const card = page.getByRole('button', { name: /Letters on Walls/ })
  async function openChallenge() {
    await page.getByRole('button', { name: /One Colour/ }).hover()
    // It is on the second page of the list.
    while (!(await card.count())) await page.mouse.wheel(2000, 0)
    await card.click()
  }

  await openChallenge()
  await page.getByText('No submissions yet').waitFor()
  expect(await findBarriers(page)).toEqual([])
  await button('Join challenge').last().click()
  await button('Join for free').click()
  await signIn(page, { password })

  const prompt = page.getByRole('dialog', { name: 'Share your work' })
  await prompt.getByRole('checkbox').click()
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    prompt.getByRole('button', { name: 'Upload', exact: true }).click(),
  ])
  const photo = sharp({ create: { width: 2500, height: 1700, channels: 3, background: '#2a7f9e' } })
  const buffer = await photo.jpeg().toBuffer()
  await chooser.setFiles({ name: 'sign.jpg', mimeType: 'image/jpeg', buffer })
  await page.getByRole('checkbox', { name: 'Letters on Walls', checked: true }).waitFor()
  await page.getByPlaceholder('Add Title').fill('Bakery sign')
  await button('Submit').click()
  await page.getByText('Your upload is on its way!').waitFor()
  await page.keyboard.press('Escape')

  await page.getByRole('tab', { name: 'Community' }).click()
  await openChallenge()
  await button('Bakery sign').last().waitFor()
})

test('a photo that is too small is refused on the page of its challenge, where the next one may do', async () => {
  const page = await open('/signup')
  await signIn(page, { email: 'maya@example.com', password })
  await page.waitForURL('/me')
  await page.goto('/challenges/402')
  const hand = async (width: number) => {
    const [chooser] = await Promise.all([
      page.waitForEvent('filechooser'),
      page.getByRole('button', { name: 'Join challenge' }).click(),
    ])
    const create = { width, height: width, channels: 3, background: '#2a7f9e' } as const
    const buffer = await sharp({ create }).jpeg().toBuffer()
    await chooser.setFiles({ name: 'sign.jpg', mimeType: 'image/jpeg', buffer })
  }
  await hand(200)
  await page.getByText(/at least 4 megapixels/).waitFor()
  expect(new URL(page.url()).pathname).toBe('/challenges/402')
  await hand(2500)
  await page.getByRole('checkbox', { name: 'One Colour', checked: true }).waitFor()
  expect(await page.getByText(/at least 4 megapixels/).count()).toBe(0)
})
