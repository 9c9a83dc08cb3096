/*
 * Tries the interface components one group at a time on the gallery page: sheets, menus, alerts,
 * buttons, fields, forms, tabs and a bar that hides. openGallery loads the page and picks the
 * group, and the tests then act by mouse, wheel, finger or keys and read the result from texts
 * such as the count of closings. Sheets and tabs move with animations, so findRim waits for rest
 * before it measures, while tests of interrupted motion send their events inside one call in the
 * browser.
 */
import type { BrowserContextOptions, Page } from 'playwright-core'
import { startBrowser } from './open'

const { test, open } = startBrowser()

const show = (page: Page, group: string) =>
  page.getByRole('link', { name: group, exact: true }).click()

async function openGallery(group: string, options?: BrowserContextOptions) {
  const page = await open('/gallery', options)
  await show(page, group)
  return page
}

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

/** Where the top of the sheet is, once it stands still. */
async function findRim(page: Page) {
  const sheet = await page.locator('[role=dialog] [style*=translateY]').elementHandle()
  // A box measured during the animation would be out of date by the time the mouse gets there.
  await page.waitForFunction((box) => box?.getAnimations().length === 0, sheet)
  const box = await sheet?.boundingBox()
  if (!box) throw new Error('There is no sheet.')
  // The point lies in the middle, 8 pixels below the upper edge, so the heights that tests compare
  // are all shifted by the same 8.
  return { x: box.x + box.width / 2, y: box.y + 8 }
}

/** Drags the sheet by its rim, to each of these distances in turn. */
async function drag(page: Page, ...distances: number[]) {
  const { x, y } = await findRim(page)
  await page.mouse.move(x, y)
  await page.mouse.down()
  // Distances count from where the drag began, not from the last stop: 100, 20 goes down 100
  // pixels and then back up to 20.
  for (const distance of distances) await page.mouse.move(x, y + distance, { steps: 10 })
  await page.mouse.up()
}

type Point = { x: number; y: number }

/** Swipes with a finger. */
async function swipe(page: Page, from: Point, to: Point) {
  const finger = await page.context().newCDPSession(page)
  for (let step = 0; step <= 10; step++) {
    // Step 0 puts the finger down and the ten others move it. From x 350 to 80 each move covers 27
    // pixels, so the first one goes to 323.
    const [x, y] = [from.x + ((to.x - from.x) * step) / 10, from.y + ((to.y - from.y) * step) / 10]
    const type = step ? 'touchMove' : 'touchStart'
    await finger.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x, y }] })
  }
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}

test('a sheet closes in every way, says so once, and gives the focus back', async () => {
  const page = await openGallery('Sheets')
  const ways = [
    () => press(page, 'Done'),
    async () => {
      // The drag comes back to 20 pixels below its start, which should leave the sheet open. The
      // click near the top of the page is what closes it.
      await drag(page, 100, 20)
      await page.mouse.click(195, 20)
    },
    () => page.keyboard.press('Escape'),
    () => page.goBack(),
    () => drag(page, 300),
  ]
  for (const [index, close] of ways.entries()) {
    await press(page, 'Sheet')
    const sheet = page.getByRole('dialog', { name: 'A sheet' })
    // A trial click checks that the button stands still and can be hit, but doesn't press it. The
    // sheet has arrived by then.
    await sheet.getByRole('button', { name: 'Done' }).click({ trial: true })
    await close()
    await sheet.waitFor({ state: 'detached' })
    // The count runs on across the ways, so a close that reported twice would put the next round
    // off: the third way has to read exactly 3.
    await page.getByText(`Sheet: closed ${index + 1} times`).waitFor()
    // The pattern covers the whole text, because other buttons in this group begin with the same
    // word.
    await page.locator('button:focus', { hasText: /^Sheet$/ }).waitFor()
  }
  // Closing must not take a step too many in the history, which would have left the gallery.
  expect(new URL(page.url()).pathname).toBe('/gallery')
})

test('a list in a sheet goes on, first with the sheet and then by itself', async () => {
  const page = await openGallery('Sheets')
  await press(page, 'List that grows')
  const sheet = page.getByRole('dialog', { name: 'People' })
  const first = sheet.getByText('Person 1', { exact: true })
  const rest = await findRim(page)
  await drag(page, -200)
  // The sheet has to rise by more than the 200 pixels of the drag, so it went on by itself after
  // the mouse let go.
  expect((await findRim(page)).y).toBeLessThan(rest.y - 200)

  await first.hover()
  for (const name of ['Person 30', 'Person 60', 'Person 90']) {
    // isVisible answers at once, so each round that doesn't find the row turns the wheel again.
    // The pointer is still over the list from the hover.
    while (!(await sheet.getByText(name, { exact: true }).isVisible()))
      await page.mouse.wheel(0, 800)
  }
})

test('a finger closes a sheet by its list, or draws it up and scrolls on', async () => {
  const page = await openGallery('Sheets', { hasTouch: true })
  await press(page, 'List that grows')
  const rest = await findRim(page)
  await swipe(page, { x: 195, y: 450 }, { x: 195, y: 800 })
  await page.getByText('List that grows: closed 1 times').waitFor()

  await press(page, 'List that grows')
  // Called for its wait alone: the swipe should meet a sheet that stands still.
  await findRim(page)
  // The 620 pixels are more than the sheet needs to rise, and what is left of the movement scrolls
  // its list.
  await swipe(page, { x: 195, y: 820 }, { x: 195, y: 200 })
  const top = await findRim(page)
  expect(top.y).toBeLessThan(rest.y - 200)
  const heading = await page.getByRole('dialog').getByRole('heading').boundingBox()
  // The heading now starts above the measured point near the rim, which shows that the content has
  // scrolled and not just the sheet.
  expect(heading?.y).toBeLessThan(top.y)
})

test('a sheet that its owner removes still slides away, and leaves nothing', async () => {
  const page = await openGallery('Sheets')
  await press(page, 'Sheet that its owner removes')
  await findRim(page)
  // Click, frame and measurement share one call, since the short animation could be over before a
  // second call arrived.
  const moved = await page.getByRole('button', { name: 'Done' }).evaluate(async (done) => {
    if (done instanceof HTMLElement) done.click()
    await new Promise(requestAnimationFrame)
    return document.querySelector('[role=dialog] [style*=translateY]')?.getAnimations().length
  })
  // 0 would mean that the sheet stands still or jumped, and undefined that it had left the page
  // without sliding.
  expect(moved).toBe(1)
  await page.locator('[role=dialog]').waitFor({ state: 'detached' })
})

test('a wheel draws a sheet up, but does not bring back one that closes', async () => {
  const page = await openGallery('Sheets')
  const row = page.getByText('Person 1', { exact: true })
  await press(page, 'List that grows')
  const rest = await findRim(page)
  // A dispatched wheel event scrolls nothing by itself, so the rise of the sheet comes from the
  // page's own handling of it.
  await row.dispatchEvent('wheel', { deltaY: 100 })
  expect((await findRim(page)).y).toBeLessThan(rest.y - 200)

  // Both events at once, so that the sheet is still moving, however busy the machine.
  await row.evaluate((element) => {
    element.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }))
    // Escape has just started the closing; this upward wheel must not turn it round.
    element.dispatchEvent(new WheelEvent('wheel', { deltaY: 100, bubbles: true }))
  })
  await page.getByText('List that grows: closed 1 times').waitFor()
})

test('the page can be used beside a sheet without a backdrop', async () => {
  const page = await openGallery('Sheets')
  await press(page, 'Sheet without a backdrop')
  await findRim(page)
  await press(page, 'Sheet')
  await page.getByRole('dialog', { name: 'A sheet' }).getByRole('button', { name: 'Done' }).click()
  await page.getByText('Sheet: closed 1 times').waitFor()
  // drag expects a single sheet in the page, so the one on top has to be closed before.
  await drag(page, 200)
  await page.getByText('Sheet without a backdrop: closed 1 times').waitFor()
})

test('a menu offers its options, and an alert leaves by itself', async () => {
  const page = await openGallery('Menus')
  await press(page, 'All posts')
  const option = page.getByRole('radio', { name: 'People I follow' })
  await option.click()
  await page.getByText('Chosen: following').waitFor()
  // The button carries the name of the chosen option, so it is found under the new one.
  await press(page, 'People I follow')
  await option.waitFor()
  // A click beside the menu closes it without choosing.
  await page.mouse.click(380, 800)
  await option.waitFor({ state: 'detached' })

  await show(page, 'Alerts and dialogs')
  await press(page, 'Alert')
  const alert = page.getByRole('alert').filter({ hasText: 'Your photo was saved.' })
  await alert.waitFor()
  // Nothing is pressed between the two waits: the alert has to go by its own timer.
  await alert.waitFor({ state: 'hidden' })
})

test('an icon that cannot be fetched is missing, and all else stays', async () => {
  const page = await open('/gallery')
  // Set after the page has loaded and before the group with the icon is shown, so that only
  // requests for the icon font fail.
  await page.route('**/FontGlyph-*', (route) => route.abort())
  await show(page, 'Buttons')
  await press(page, 'Lock, from the icon font')
  await page.getByText('Pressed: 1').waitFor()
})

test('the space bar ticks and chooses', async () => {
  const page = await openGallery('Buttons')
  await page.getByRole('checkbox', { name: 'Remember', checked: true }).press('Space')
  await page.getByRole('checkbox', { name: 'Remember', checked: false }).waitFor()

  await show(page, 'Menus')
  await page.getByRole('button', { name: 'All posts', expanded: false }).press('Space')
  // Tab leads from the checked option to the next one, which Space then chooses.
  await page.getByRole('radio', { name: 'All posts', checked: true }).press('Tab')
  await page.keyboard.press('Space')
  await page.getByText('Chosen: following').waitFor()
})

test('the return key follows a link', async () => {
  const page = await openGallery('Buttons')
  const opened = page.waitForEvent('popup')
  await page.getByRole('link', { name: 'A page outside' }).press('Enter')
  await opened
})

test('the rest of a text is opened by the return key', async () => {
  const page = await openGallery('Texts and pictures')
  const more = page.getByRole('button', { name: 'Read more' })
  await more.press('Enter')
  await more.waitFor({ state: 'detached' })
})

test('alerts are there without a motion for people who want none', async () => {
  const page = await openGallery('Alerts and dialogs', { reducedMotion: 'reduce' })
  await press(page, 'Alert')
  // The motion belongs to the element around the alert, so its parent is the one to ask.
  const stack = page.getByRole('alert').filter({ hasText: 'Your photo was saved.' }).locator('..')
  expect(await stack.evaluate((element) => getComputedStyle(element).animationName)).toBe('none')
})

test('a form says what is wrong, and the return key leads through it', async () => {
  const page = await openGallery('A form')
  const getField = (name: string) => page.getByRole('textbox', { name, exact: true })
  const focused = page.locator('input:focus')
  await press(page, 'Send')
  await page.getByText('Please enter a value.').waitFor()
  expect(await getField('Name').getAttribute('aria-invalid')).toBe('true')

  // Twice: people go back to a field by hand.
  for (const name of ['Ada', 'taken']) {
    await getField('Name').fill(name)
    await getField('Name').press('Enter')
    // Enter has to lead to the next field on the second round too, when that field has had the
    // focus before.
    await focused.and(getField('E-mail')).waitFor()
  }
  // Typed without naming a field, so the text arrives only where the return key has put the focus.
  await page.keyboard.type('ada@service.test')
  await page.keyboard.press('Enter')
  await page.keyboard.type('secret')
  await page.keyboard.press('Enter')
  await page.getByText('Refused').waitFor()
  // A refusal must not empty the form.
  expect(await getField('E-mail').inputValue()).toBe('ada@service.test')
})

test('a place is found and picked by the keyboard alone', async () => {
  const page = await openGallery('Fields')
  await page.getByRole('combobox', { name: 'Enter Location' }).fill('par')
  await page.getByRole('option', { name: 'Paris, France' }).waitFor()
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Enter')
  await page.getByText('Stored: Morning fog, Paris, France').waitFor()
})

test('tabs follow a finger and the keys, and a page keeps its scroll', async () => {
  const page = await openGallery('Tabs')
  const tab = (name: string) => page.getByRole('tab', { name, selected: true }).waitFor()
  const last = page.getByText('photos 30')
  /** The distance from the tab bar, since the page itself may scroll. */
  const getPlace = () =>
    last.evaluate((row) => {
      const bar = document.querySelector('[role=tablist]')
      // Measured against the tab bar, the value changes only when the list inside the tab scrolls.
      return row.getBoundingClientRect().top - (bar?.getBoundingClientRect().top ?? 0)
    })
  await last.scrollIntoViewIfNeeded()
  const place = await getPlace()

  const { y = 0 } = (await last.boundingBox()) ?? {}
  // Swipes at the height of a row, so that the finger lands on the list.
  await swipe(page, { x: 350, y }, { x: 80, y })
  await tab('Videos 312')
  await page.getByRole('tab', { name: 'Videos 312' }).press('ArrowLeft')
  await page.keyboard.press('Enter')
  await tab('Photos 1.2k')
  // Going to the other tab and back must restore the scroll to the very pixel.
  expect(await getPlace()).toBe(place)
})

test('tabs stay with the first finger while a second one comes and goes', async () => {
  const page = await openGallery('Tabs', { hasTouch: true })
  const row = page.getByText('photos 2', { exact: true })
  const { x = 0, y = 0 } = (await row.boundingBox()) ?? {}
  // The shift is how far a row has moved from where it was at rest; negative means to the left.
  const getShift = async () => Math.round(((await row.boundingBox())?.x ?? 0) - x)
  const device = await page.context().newCDPSession(page)
  const touch = async (type: 'touchStart' | 'touchMove' | 'touchEnd', ...fingers: number[][]) => {
    const touchPoints = fingers.map(([id, x = 0]) => ({ id, x, y }))
    await device.send('Input.dispatchTouchEvent', { type, touchPoints })
    // The page hears of moves with its next frame.
    await page.evaluate(() => new Promise(requestAnimationFrame))
  }

  await touch('touchStart', [0, 350])
  for (const x of [320, 280]) await touch('touchMove', [0, x])
  await touch('touchStart', [0, 280], [1, 100])
  await touch('touchMove', [0, 280], [1, 70])
  // The move from 350 to 320 only starts the swipe, and the next one to 280 shifts the page by 40.
  // The 30 pixels of the second finger must not be added.
  expect(await getShift()).toBe(-40)
  await touch('touchEnd', [1, 70])
  await touch('touchMove', [0, 240])
  // With the second finger gone, the first goes on from 280 to 240, which brings the shift from 40
  // to 80 without a jump.
  expect(await getShift()).toBe(-80)
})

test('tabs follow a swipe also when the browser takes the next touch away', async () => {
  const page = await openGallery('Tabs')
  // All events at once, so that the pages are still moving, however busy the machine.
  await page.getByText('photos 2', { exact: true }).evaluate((row) => {
    const finger = { bubbles: true, isPrimary: true, pointerType: 'touch' }
    const touch = (type: string, clientX: number) =>
      row.dispatchEvent(new PointerEvent(`pointer${type}`, { ...finger, clientX }))
    // The first swipe is completed and the second is cancelled while the pages still move. The tab
    // chosen by the first has to stay.
    for (const end of ['up', 'cancel']) {
      touch('down', 350)
      touch('move', 50)
      touch(end, 50)
    }
  })
  await page.getByRole('tab', { name: 'Videos 312', selected: true }).waitFor()
})

test('a bar makes room for a list, and comes back', async () => {
  const page = await openGallery('A bar that makes room')
  const bar = page.getByText('Makes room for the list').locator('..')
  // The semicolon ends the match, so a value in between such as 0.5 isn't taken for 0 while the
  // bar fades.
  const isAt = (opacity: number) =>
    bar.and(page.locator(`[style*="opacity: ${opacity};"]`)).waitFor()
  await isAt(1)
  await bar.hover()
  // The wheel acts where the pointer is, so it is moved from the bar to a point 200 pixels below
  // the bar's top.
  await page.mouse.move(195, ((await bar.boundingBox())?.y ?? 0) + 200)
  for (const _ of [1, 2, 3]) await page.mouse.wheel(0, 300)
  await isAt(0)
  await page.mouse.wheel(0, -200)
  await isAt(1)
})

test('a bar follows single notches of a wheel, each after a rest', async () => {
  const page = await open('/gallery')
  // Timers that were started before the fake clock can't be cleared after it, so the page reloads.
  await page.clock.install()
  await page.reload()
  await show(page, 'A bar that makes room')
  const bar = page.getByText('Makes room for the list').locator('..')
  // The list is the sibling that comes before the bar's element.
  const list = bar.locator('xpath=preceding-sibling::*')
  // Each pair holds a scroll distance and the opacity expected after it. The second step down
  // follows one in the same direction, so the bar has to stay hidden.
  for (const [top, opacity] of [
    [120, 0],
    [120, 0],
    [-120, 1],
    [120, 0],
  ]) {
    // A single step, which the browser may split into many for a real wheel.
    await list.evaluate(async (element, top) => {
      element.scrollBy({ top })
      // Scroll events are sent with a later frame, so a listener added after scrollBy still hears
      // this one.
      await new Promise((heard) => element.addEventListener('scroll', heard, { once: true }))
    }, top)
    // The rest between two notches: one second of the fake clock, which lets timers started by the
    // scroll run out.
    await page.clock.runFor(1000)
    await bar.and(page.locator(`[style*="opacity: ${opacity};"]`)).waitFor()
  }
})
