import type { Page } from 'playwright-core'
import { findBarriers, startBrowser, waitForSaved } from './open'

const { test, open, control } = startBrowser({ password: 'blue-harbour' })

/** Covered screens stay in the page. */
const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).first()
const profileOf = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true }).filter({ visible: true })

test('one member leads to the next, who begins with their media, and back', async () => {
  const page = await open('/u/7')
  await profileOf(page, 'Tomás Belmonte').waitFor()
  await page.getByRole('tab', { name: /^Collections/ }).click()
  await page.getByRole('button', { name: /^Likes/ }).click()
  await button(page, 'Kaito Nakamori').click()
  await profileOf(page, 'Kaito Nakamori').waitFor()
  await page.getByRole('tab', { name: /^Media/, selected: true }).waitFor()

  await page.goBack()
  await button(page, 'Kaito Nakamori').waitFor()
  await page.goBack()
  await profileOf(page, 'Tomás Belmonte').waitFor()
  await page.getByRole('tab', { name: /^Collections/, selected: true }).waitFor()
  await page.reload()
  await profileOf(page, 'Tomás Belmonte').waitFor()
  await page.goBack()
  await page.waitForURL('/')
})

test('whoever goes in and out of photos finds each page as it was left', async () => {
  const page = await open('/u/7')
  await profileOf(page, 'Tomás Belmonte').waitFor()
  const tiles = page
    .getByRole('button')
    .filter({ visible: true, has: page.locator('img[alt]:not([alt=""])') })
  /** The address, and how far the page that shows is scrolled. */
  const getPlace = () =>
    page.evaluate(() => {
      const shown = Array.from(document.querySelectorAll('[role=main] *')).filter((element) =>
        element.checkVisibility({ visibilityProperty: true }),
      )
      return `${location.pathname} ${Math.max(...shown.map(({ scrollTop }) => scrollTop))}`
    })
  const places: string[] = []
  for (let depth = 0; depth < 3; depth++) {
    // Scrolls to the tile, as a press would.
    await tiles.nth(5).click({ trial: true })
    const place = await getPlace()
    places.push(place)
    await tiles.nth(5).click()
    await page.waitForFunction((last) => !last.startsWith(`${location.pathname} `), place)
  }
  expect(places).not.toContainEqual(expect.stringMatching(/ 0$/))
  for (const place of places.reverse()) {
    await page.goBack()
    await page.waitForURL(place.split(' ')[0] ?? '')
    expect(await getPlace()).toBe(place)
  }
})

test('the photos of a blocked member are gone, also after a reload', async () => {
  const page = await open()
  const name = 'Tomás Belmonte'
  await button(page, name).click()
  await button(page, 'What would you like to do?').click()
  await button(page, `Report ${name}`).waitFor()
  expect(await findBarriers(page)).toEqual([])
  for (const choice of [`Block ${name}`, 'Block', 'Done']) await button(page, choice).click()
  await page.waitForURL('/')

  const others = page.getByRole('button', { name: 'Maya Lindqvar' }).filter({ visible: true })
  await others.first().waitFor()
  expect(await page.getByText(name).filter({ visible: true }).count()).toBe(0)
  await waitForSaved(page, 'blockedUsers', '"7"')
  await page.reload()
  await others.first().waitFor()
  expect(await page.getByText(name).filter({ visible: true }).count()).toBe(0)
  await page.goto('/u/7')
  await profileOf(page, name).waitFor()
  await page.getByText(/^You won’t see/).waitFor()
})

test('a member who does not load can be asked for again, and left', async () => {
  await control('faults', { path: '/api/v3/users/120', status: 500, times: 1 })
  const page = await open('/u/120')
  await page.getByText('Something went wrong while loading.').waitFor()
  expect(await button(page, 'Follow').count()).toBe(0)
  await button(page, 'Try again').click()
  await profileOf(page, 'Clara Westerby').waitFor()
  await button(page, 'Go back').click()
  await page.waitForURL('/')
})
