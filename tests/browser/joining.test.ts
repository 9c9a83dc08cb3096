import type { Response } from 'playwright-core'
import { signIn, signOut, startBrowser } from './open'

const password = 'blue-harbour'
const { test, open } = startBrowser({ password })

test('a visitor joins on the way to a like, after a refusal, and comes back to the photo', async () => {
  const page = await open('/media/10003')
  const button = (name: string) => page.getByRole('button', { name, exact: true })
  await button('Like').first().click()
  await button('Join for free').click()
  await button('Continue with email').click()

  await page.getByLabel('First name').fill('Ada')
  await page.keyboard.press('Enter')
  await page.keyboard.press('Enter')
  await page.keyboard.type('maya@example.com')
  await page.keyboard.press('Enter')
  await page.keyboard.type('green-harbour')
  await page.keyboard.press('Enter')
  // The return key has moved the focus to the checkbox of the agreement.
  await page.keyboard.press('Space')
  await button('Create account').click()
  await page.getByText('The e-mail is already taken.').waitFor()

  await page.getByLabel('Email').fill('ada@example.com')
  await page.getByLabel('Password').press('Enter')
  await page.waitForURL('/media/10003')
  await button('Like').first().click()
  await page.getByRole('button', { name: 'Like', exact: true, pressed: true }).first().waitFor()

  await page.goBack()
  const welcome = page.getByRole('dialog', { name: 'Welcome to Ombrix!' })
  await welcome.waitFor()
  await page.keyboard.press('Escape')
  await welcome.waitFor({ state: 'detached' })
})

test('nobody joins without the terms, and the way back from there leads home', async () => {
  const page = await open('/')
  await page.getByRole('tab', { name: 'Profile' }).click()
  await page.getByRole('button', { name: 'Continue with email' }).click()
  await page.getByLabel('First name').fill('Ada')
  await page.getByLabel('Email').fill('ada@example.com')
  await page.getByLabel('Password').fill('green-harbour')
  // The form keeps what was typed while another tab is open.
  await page.getByRole('tab', { name: 'Home' }).click()
  await page.getByRole('tab', { name: 'Profile' }).click()
  await page.getByRole('button', { name: 'Create account' }).click()
  await page.getByText('Please agree to the Terms of Service and the Privacy Policy').waitFor()
  await page.goBack()
  await page.getByRole('button', { name: 'Continue with email' }).waitFor()
  await page.goBack()
  await page.waitForURL('/')
})

test('a form that the browser has filled in can be sent, though its texts are not told yet', async () => {
  const page = await open('/login')
  const signIn = page.getByRole('button', { name: 'Sign in', exact: true })
  await page.getByRole('button', { name: 'Sign in', disabled: true }).waitFor()

  const tools = await page.context().newCDPSession(page)
  await tools.send('DOM.enable')
  await tools.send('CSS.enable')
  const { root } = await tools.send('DOM.getDocument')
  const selector = 'input[type=password]'
  const { nodeId } = await tools.send('DOM.querySelector', { nodeId: root.nodeId, selector })
  await tools.send('CSS.forcePseudoState', { nodeId, forcedPseudoClasses: ['autofill'] })
  await signIn.click()
  await page.getByText('Please check your password').waitFor()
})

test('visitors ask for nothing that only members get, before a session and after it', async () => {
  const page = await open('/discover')
  const answers: Promise<Response | null>[] = []
  // A request that starts as the page closes has no response.
  page.on('request', (request) => answers.push(request.response().catch(() => null)))
  const visit = async () => {
    await page.getByRole('tab', { name: 'Home' }).click()
    await page.getByRole('button', { name: 'Colourful paint brushes' }).waitFor()
    await page.getByRole('tab', { name: 'Profile' }).click()
    await page.getByRole('button', { name: 'Continue with email' }).waitFor()
  }
  await visit()
  await signIn(page, { password })
  await page.getByRole('heading', { name: 'Maya Lindqvar' }).waitFor()
  await signOut(page)
  await visit()
  const refused = (await Promise.all(answers)).filter((answer) => answer?.status() === 401)
  expect(refused.map((answer) => answer?.url())).toEqual([])
})
