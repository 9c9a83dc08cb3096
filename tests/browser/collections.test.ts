import type { Page } from 'playwright-core'
import { findBarriers, signIn, startBrowser } from './open'

const password = 'blue-harbour'
const { test, open, control } = startBrowser({ password })

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const first = (page: Page) => page.getByRole('dialog').getByRole('checkbox').first()

test('a photo goes into a new collection, which opens by its address', async () => {
  const page = await open('/signup')
  await signIn(page, { password })
  await page.waitForURL('/me')

  await page.goto('/media/10003')
  const collect = button(page, 'Save to collection')
  expect(await collect.getAttribute('aria-pressed')).toBe('false')
  await collect.click()
  await first(page).waitFor()
  expect(await findBarriers(page)).toEqual([])
  await button(page, 'New collection').click()
  await page.getByLabel('Name').fill('Lakes')
  await page.getByLabel('Description').fill('Still water')
  const refusal = { error_messages: ['Choose another name.'] }
  const path = '/api/v2/collections'
  await control('faults', { method: 'POST', path, status: 422, body: refusal, times: 1 })
  await button(page, 'Create collection').click()
  await page.getByText('Choose another name.').waitFor()
  expect(await findBarriers(page)).toEqual([])
  expect(await page.getByLabel('Description').inputValue()).toBe('Still water')

  const made = page.waitForResponse((answer) => answer.url().endsWith(path))
  await button(page, 'Create collection').click()
  const { data } = await (await made).json()
  await page
    .getByRole('dialog')
    .getByRole('checkbox', { name: /^Lakes/, checked: true })
    .waitFor()
  // An icon may stand in place of the collection's picture, and add to the text.
  expect(await first(page).textContent()).toMatch(/Lakes/)
  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: 'Save to collection', pressed: true }).waitFor()

  await page.goto(`/collections/${data.id}`)
  const isShown = async () => {
    await page.getByRole('heading', { name: 'Lakes' }).waitFor()
    await button(page, 'Golden temple reflected in its lake').waitFor()
  }
  await isShown()
  await page.reload()
  await isShown()
})

test('a collection that fails to load says so, and comes when it is asked for again', async () => {
  const page = await open('/')
  await control('faults', { path: '/api/*/collections/**', status: 500 })
  await page.goto('/collections/yirmed1')
  const retry = button(page, 'Try again')
  await retry.waitFor()
  await control('reset')
  await retry.click()
  await page.getByRole('heading', { name: 'A year in photos' }).waitFor()
  await button(page, 'Save to collection').first().waitFor()
})
