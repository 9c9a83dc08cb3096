import type { Page } from 'playwright-core'
import { holdRequests, signIn, signOut, startBrowser, waitForStorage } from './open'

const password = 'blue-harbour'
const { test, open, control, refuseSession } = startBrowser({ password })

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const like = (page: Page, pressed: boolean) =>
  page.getByRole('button', { name: 'Like', exact: true, pressed }).first()

test('a member signs in after a wrong try, stays signed in, and signs out', async () => {
  const page = await open('/signup')
  await signIn(page, { password: 'red-harbour' })
  await page.getByText('E-mail or password is wrong.').waitFor()
  expect(await page.getByLabel('Email').inputValue()).toBe('maya@example.com')
  expect(await page.getByLabel('Password').inputValue()).toBe('red-harbour')

  await page.getByLabel('Password').fill(password)
  await button(page, 'Sign in').click()
  await page.waitForURL('/me')
  await waitForStorage(page, 'signed in')
  await page.goto('/login')
  await page.waitForURL('/me')
  await page.getByRole('heading', { name: 'Maya Lindqvar' }).waitFor()

  await signOut(page)
  await page.waitForURL('/')
  await waitForStorage(page, 'signed out')
  await page.goto('/me')
  await page.waitForURL('/signup')
})

test('who signs out in one window has left the others', async () => {
  const page = await open('/signup')
  await signIn(page, { password })
  await waitForStorage(page, 'signed in')
  const other = await page.context().newPage()
  await other.goto('/me')
  await other.getByRole('heading', { name: 'Maya Lindqvar' }).waitFor()
  await signOut(page)
  await other.waitForURL('/')
})

test('a visitor who likes a photo is asked to join, and comes back to the photo', async () => {
  const page = await open('/media/10003')
  await like(page, false).click()
  await button(page, 'Join for free').click()
  await button(page, 'Continue with email').waitFor()
  await page.goBack()
  await page.waitForURL('/media/10003')

  await like(page, false).click()
  await button(page, 'Join for free').click()
  await signIn(page, { password })
  await page.waitForURL('/media/10003')
  await like(page, false).click()
  await like(page, true).waitFor()
  await page.goBack()
  await page.waitForURL('/')
})

test('who has to sign in again on the way finds what they were looking at', async () => {
  const page = await open('/signup')
  await signIn(page, { password })
  await waitForStorage(page, 'signed in')
  const answer = page.waitForResponse(/search\/photos/)
  await page.goto('/search/nature')
  const { data } = await (await answer).json()
  const photo = button(page, data[0].attributes.title)
  await photo.click()

  await refuseSession('GET /api/v2/me/collections')
  await button(page, 'Save to collection').first().click()
  await signIn(page, { password })
  await page.waitForURL(`/media/${data[0].id}`)
  await button(page, 'More details').waitFor()
  await page.goBack()
  await photo.waitFor()
})

test.each([
  { path: '/me', tab: /^Posts/, ask: 'Refresh', call: 'GET /api/v2/me' },
  { path: '/notifications', tab: 'General', ask: 'Follow', call: 'POST /api/v2/users/follow' },
])('who has to sign in again finds the tab that they had chosen: $path', async (place) => {
  const page = await open('/signup')
  await signIn(page, { password })
  await waitForStorage(page, 'signed in')
  await page.goto('about:blank')
  const profile = page.waitForResponse(/api\/v2\/me$/)
  await page.goto(place.path)
  await page.getByRole('tab', { name: place.tab }).click()

  await profile
  await refuseSession(place.call)
  await button(page, place.ask).first().click()
  await signIn(page, { password })
  await page.waitForURL(place.path)
  await page.getByRole('tab', { name: place.tab, selected: true }).waitFor()
})

test('a visitor who opens what only members have signs in, and finds it', async () => {
  const page = await open('/profilestats')
  await signIn(page, { password })
  await page.getByText('Live views').waitFor()
})

test('a refused like is taken back', async () => {
  const page = await open('/signup')
  await signIn(page, { password })
  await waitForStorage(page, 'signed in')
  await page.goto('/media/10003')
  await control('faults', { path: '/api/v3/media/*/like', status: 422 })
  const refuse = await holdRequests(page, '**/like')
  await like(page, false).click()
  await like(page, true).waitFor()
  refuse()
  await like(page, false).waitFor()
})

test('what is asked for offline arrives when the connection returns', async () => {
  const page = await open('/media/10003')
  const figures = page.getByText(/^\d+$/)
  await figures.first().waitFor()
  await page.keyboard.press('Escape')
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor()

  await page.context().setOffline(true)
  await button(page, 'Colourful paint brushes').click()
  await button(page, 'Download').last().waitFor()
  expect(await figures.count()).toBe(0)
  await page.context().setOffline(false)
  await figures.first().waitFor()
})

test('a late refusal of an ended session leaves the next one alone', async () => {
  const page = await open('/signup')
  await signIn(page, { password })
  await waitForStorage(page, 'signed in')
  await page.goto('about:blank')

  const refuse = await holdRequests(page, '**/api/v2/me')
  const asked = page.waitForRequest(/api\/v2\/me/)
  await page.goto('/me')
  await asked
  await signOut(page)
  await page.waitForURL('/')
  await page.getByRole('tab', { name: 'Profile' }).click()
  await signIn(page, { email: 'new@example.com', password })
  await page.waitForURL('/me')

  const refusal = page.waitForResponse((response) => response.status() === 401)
  refuse()
  await refusal
  await page.getByRole('tab', { name: 'Home' }).click()
  await page.getByRole('tab', { name: 'Profile' }).click()
  await page.getByRole('heading', { name: 'Nora' }).waitFor()
})
