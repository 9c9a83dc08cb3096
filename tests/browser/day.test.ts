/*
 * Drives two pages through one ordered story with keyboard input. Ada finds a photo, signs up,
 * likes, saves and downloads it and joins a challenge; Maya posts, gets Ada's comment, switches to
 * German and signs out, and another person signs in on her page. reach moves the focus step by
 * step, and press, write and openTab act only once it has arrived, so a control that the keyboard
 * can't get to fails the story. Waits for responses, downloads and file choosers are set up before
 * the key press that triggers them, or a quick answer would be missed.
 */
import type { Locator, Page } from 'playwright-core'
import sharp from 'sharp'
import { startBrowser, waitForStorage } from './open'

const password = 'blue-harbour'
const { test, open, control } = startBrowser({ password })

/** Screens that are covered stay in the page. */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).first()

/** Presses this key until the control has the focus. */
async function reach(page: Page, control: Locator, key = 'Tab') {
  // count() doesn't wait, so without this line the loop could use up its key presses before the
  // control is drawn.
  await control.waitFor()
  const focused = control.and(page.locator(':focus'))
  // The locator is evaluated again on each round and follows the focus. A control that already has
  // it gets no key press at all.
  for (let steps = 0; !(await focused.count()); steps++) {
    // Steps 0 to 100 each press the key, so this throws after 101 presses instead of circling for
    // ever.
    if (steps > 100) throw new Error(`${key} does not lead to ${control}`)
    await page.keyboard.press(key)
  }
}

async function press(page: Page, name: string | RegExp) {
  await reach(page, button(page, name))
  await page.keyboard.press('Enter')
}

async function write(page: Page, field: Locator, text: string) {
  await reach(page, field)
  await page.keyboard.type(text)
}

/** Presses the key that closes a sheet. The sheet keeps the focus until it has left. */
async function closeSheet(page: Page, key = 'Escape') {
  await page.keyboard.press(key)
  await page.getByRole('dialog').first().waitFor({ state: 'detached' })
}

/** The tab bar comes before the screen, and is one stop: the arrows walk along it. */
async function openTab(page: Page, name: string) {
  const tab = (options: object) => page.getByRole('navigation').getByRole('tab', options)
  // With the focus inside the screen the bar lies behind it, hence Shift+Tab; from elsewhere Tab
  // leads forward to it.
  const isInScreen = await page.getByRole('main').locator(':focus').count()
  await reach(page, tab({ selected: true }), isInScreen ? 'Shift+Tab' : 'Tab')
  // Starting from the first tab lets the walk to the right meet the named one, whichever tab was
  // selected before.
  await reach(page, tab({}).first(), 'ArrowLeft')
  await reach(page, tab({ name }), 'ArrowRight')
  await page.keyboard.press('Enter')
}

/** All that the app has left in the browser. */
const readStorage = (page: Page) =>
  page.evaluate(async () => {
    // Turns the success event of a request into a promise. It is declared in here because the
    // function runs in the browser, where the helpers of the test don't exist.
    const result = <Value>(request: IDBRequest<Value>) =>
      new Promise<Value>((resolve) =>
        request.addEventListener('success', () => resolve(request.result)),
      )
    const kept: unknown[] = [{ ...localStorage }, { ...sessionStorage }, document.cookie]
    for (const { name = '' } of await indexedDB.databases()) {
      const database = await result(indexedDB.open(name))
      for (const store of database.objectStoreNames)
        kept.push(await result(database.transaction(store).objectStore(store).getAll()))
    }
    // A single string can be searched for a text at any depth. Quotes and backslashes in it are
    // escaped, so a text that contains them would not be found as it stands.
    return JSON.stringify(kept)
  })

test('a day in the app, with the keyboard alone', async () => {
  const ada = await open()
  await openTab(ada, 'Explore')
  await write(ada, ada.getByRole('combobox'), 'birds')
  await ada.keyboard.press('Enter')
  await press(ada, 'Two spoonbills in shallow water')
  await press(ada, 'Like')
  await press(ada, 'Join for free')
  await press(ada, 'Continue with email')

  await reach(ada, ada.getByLabel('First name'))
  // Each Enter moves the focus to the next field, so the order of the texts has to match the order
  // of the fields.
  for (const text of ['Ada', 'Byron', 'ada@example.com', 'green-harbour']) {
    await ada.keyboard.type(text)
    await ada.keyboard.press('Enter')
  }
  // The return key has moved the focus to the checkbox of the agreement.
  await ada.keyboard.press('Space')
  const joined = ada.waitForResponse('**/sign_up')
  await press(ada, 'Create account')
  const { user_id } = await (await joined).json()
  // The id from the sign-up response tells which account to confirm before Ada goes on as a
  // member.
  await control('confirm', { ids: [user_id] })

  await press(ada, 'Like')
  // Asking for the pressed state matters: a button named Like is there before the press as well.
  await ada.getByRole('button', { name: 'Like', pressed: true }).first().waitFor()
  await press(ada, 'Save to collection')
  await press(ada, 'New collection')
  await write(ada, ada.getByLabel('Name'), 'Long beaks')
  await press(ada, 'Create collection')
  await ada.getByRole('checkbox', { name: /^Long beaks/, checked: true }).waitFor()
  await closeSheet(ada)
  await press(ada, 'Download')
  await press(ada, 'Download photo')
  // The first press brings up the sizes, and a second button of the same name starts the download.
  // This wait keeps the two apart.
  await ada.getByRole('radio').first().waitFor()
  const saved = ada.waitForEvent('download')
  await press(ada, 'Download photo')
  await saved
  await closeSheet(ada)
  // The texts only label the two rounds; both press the same button.
  for (const _ of ['the photo', 'the search']) await press(ada, 'Go back')

  await openTab(ada, 'Community')
  await press(ada, /One Colour/)
  const choosing = ada.waitForEvent('filechooser')
  await press(ada, 'Join challenge')
  const photo = sharp({ create: { width: 2500, height: 1700, channels: 3, background: '#2a7f9e' } })
  const buffer = await photo.jpeg().toBuffer()
  await (await choosing).setFiles({ name: 'sea.jpg', mimeType: 'image/jpeg', buffer })
  await write(ada, ada.getByPlaceholder('Add Title'), 'Blue all over')
  await ada.getByRole('checkbox', { name: 'One Colour', checked: true }).waitFor()
  await press(ada, 'Submit')
  await ada.getByText('Congratulations!').waitFor()
  await closeSheet(ada)
  await button(ada, 'Blue all over').waitFor()

  const maya = await open('/login')
  const signedIn = maya.waitForResponse('**/sign_in*')
  // Set up before signing in, since this response may arrive while the test is still busy with the
  // others.
  const communities = maya.waitForResponse('**/me/communities')
  await write(maya, maya.getByLabel('Email'), 'maya@example.com')
  await write(maya, maya.getByLabel('Password'), password)
  await maya.keyboard.press('Enter')
  const { token } = await (await signedIn).json()
  await maya.waitForURL('/me')
  // Only members of a community choose what to add.
  await communities
  await openTab(maya, 'Upload')
  await press(maya, 'Create a post')
  await reach(maya, maya.getByRole('checkbox').first())
  await maya.keyboard.press('Space')
  await press(maya, 'Next')
  const question = 'Guess how long it took to clean these.'
  await write(maya, maya.getByRole('textbox'), question)
  // The pattern is tied to the end of the address, so longer paths and addresses with a query
  // don't match.
  const posted = maya.waitForResponse(/posts$/)
  await press(maya, 'Publish')
  const { data } = await (await posted).json()
  await maya.waitForURL('/')

  await ada.goto(`/post/${data.id}`)
  await write(ada, ada.getByRole('textbox'), 'My guess is a week.')
  await press(ada, 'Send')
  await ada.getByText('Your comment has been posted.').waitFor()

  await maya.reload()
  await press(maya, 'New notifications')
  await press(maya, /My guess is a week/)
  await maya.getByText('My guess is a week.').filter({ visible: true }).waitFor()
  for (const _ of ['the post', 'the notifications']) await press(maya, 'Go back')
  await openTab(maya, 'Profile')
  // Like the helper in openTab, but for the tabs inside the screen instead of those in the
  // navigation.
  const tab = (options: object) => maya.getByRole('main').getByRole('tab', options)
  await reach(maya, tab({ selected: true }))
  await reach(maya, tab({ name: 'Statistics' }), 'ArrowRight')
  await maya.keyboard.press('Enter')
  await maya.getByRole('heading', { name: 'Overview' }).waitFor()

  await reach(maya, button(maya, 'Settings'), 'Shift+Tab')
  await maya.keyboard.press('Enter')
  await press(maya, /^Language/)
  await reach(maya, maya.getByRole('radio', { name: /^Deutsch/ }))
  // Space chooses the focused language, and that choice closes the sheet. From here on the
  // controls are looked up by their German names.
  await closeSheet(maya, 'Space')
  await press(maya, 'Abmelden')
  await maya.waitForURL('/')

  // A copy read before this wait could still hold data that signing out is about to remove.
  await waitForStorage(maya, 'signed out')
  const kept = await readStorage(maya)
  // Keeps the texts that were found, so a failure names exactly what stayed behind.
  expect([token, question, 'unconfirmed_email'].filter((text) => kept.includes(text))).toEqual([])
  // The next person, at the same device.
  await openTab(maya, 'Profil')
  await reach(maya, maya.getByRole('link', { name: /Anmelden$/ }))
  await maya.keyboard.press('Enter')
  await write(maya, maya.getByLabel('E-Mail'), 'new@example.com')
  await write(maya, maya.getByLabel('Passwort'), password)
  await maya.keyboard.press('Enter')
  await maya.getByRole('heading', { name: 'Nora' }).waitFor()
  // textContent includes hidden elements, so a covered screen that still holds Maya's post fails
  // this too.
  expect(await maya.locator('#root').textContent()).not.toMatch(/Guess how long|Animals, rivers/)
})
