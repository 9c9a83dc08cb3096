import type { Page } from 'playwright-core'
import { findBarriers, signIn, startBrowser } from './open'

const password = 'blue-harbour'
const { test, open, control, refuseSession } = startBrowser({ password })

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const field = (page: Page) => page.getByRole('textbox')

/** Screens that are covered stay in the page. */
const shown = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).filter({ visible: true })

async function openAs(email: string, path: string) {
  const page = await open('/signup')
  await signIn(page, { email, password })
  await page.waitForURL('/me')
  await page.goto(path)
  return page
}

test('a comment keeps its text and photo until it is taken, and is answered', async () => {
  const page = await openAs('maya@example.com', '/post/20002')
  await page.locator('textarea:read-write').waitFor()
  // A keyboard comes to the form before the comments.
  await button(page, 'Go back').press('Tab')
  await page.keyboard.type('She looks guilty.')
  await page.evaluate(() => {
    // What a phone's browser reports when its keyboard opens.
    Object.defineProperty(visualViewport, 'height', { value: 500, configurable: true })
    visualViewport?.dispatchEvent(new Event('resize'))
  })
  const send = await button(page, 'Send').boundingBox()
  expect(send?.y).toBeLessThan(500 - 35)
  await button(page, 'Add photos and videos').click()
  await page.getByRole('dialog').getByRole('checkbox').first().click()
  expect(await findBarriers(page)).toEqual([])
  await button(page, 'Add 1 item').click()

  const refusal = { error_messages: ['Not right now.'] }
  const path = '/api/v3/posts/*/comments'
  await control('faults', { method: 'POST', path, status: 422, body: refusal, times: 1 })
  await button(page, 'Send').click()
  await page.getByText('Not right now.').waitFor()
  expect(await field(page).inputValue()).toBe('She looks guilty.')

  const taken = page.waitForRequest((request) => request.method() === 'POST')
  await button(page, 'Send').click()
  expect((await taken).postDataJSON()).toMatchObject({
    text: 'She looks guilty.',
    attachments: [{ attachment_type: 'medium' }],
  })
  // The field keeps the text until then.
  await page.getByText('Your comment has been posted.').waitFor()
  await shown(page, 'She looks guilty.').waitFor()
  expect(await page.getByText('Not right now.').count()).toBe(0)
  expect(await field(page).inputValue()).toBe('')
  expect(await button(page, 'Remove').count()).toBe(0)
  // The field keeps the focus for the next comment.
  await page.locator('textarea:focus').waitFor()

  // This comment is by the post's author, and the others are the user's own.
  await button(page, 'Reply').nth(2).click()
  await button(page, 'Cancel').waitFor()
  await field(page).fill('It is evidence now.')
  await button(page, 'Send').click()
  await page.getByText('Your reply has been posted.').waitFor()
  await page.goto('/post/20002')
  await shown(page, 'It is evidence now.').waitFor()
  await shown(page, 'She looks guilty.').waitFor()
})

test('a post comes back when it could not be deleted, and leads Home when it was', async () => {
  const page = await openAs('maya@example.com', '/post/20005')
  const remove = async () => {
    await button(page, 'Post options').click()
    // However often somebody presses here, the question at the same place waits for another press.
    await button(page, 'Delete post').click({ clickCount: 4, delay: 300 })
    await page.getByRole('heading', { name: 'Delete this post?' }).waitFor()
    expect(await findBarriers(page)).toEqual([])
    await button(page, 'Delete').last().click()
  }
  const question = page.getByText(/^Question for everyone who photographs animals/)
  await question.waitFor()
  await field(page).fill('Half a thought')
  const refusal = { error_messages: ['Someone is reading it.'] }
  const fault = { method: 'DELETE', path: '/api/v3/posts/*', status: 403, body: refusal, times: 1 }
  await control('faults', fault)
  await remove()
  await page.getByText('Someone is reading it.').waitFor()
  await question.waitFor()
  expect(await field(page).inputValue()).toBe('Half a thought')

  await remove()
  await page.getByText('Your post has been deleted.').waitFor()
  await page.waitForURL('/')
  await page.goto('/post/20005')
  await page.getByText('This post isn’t available').waitFor()
})

test('a reply lights the bell, and its notification leads to it, also below many comments', async () => {
  const page = await openAs('full@example.com', '/post/20002')
  await field(page).fill('I would have helped her.')
  const posted = page.waitForResponse((answer) => answer.request().method() === 'POST')
  await button(page, 'Send').click()
  const { data } = await (await posted).json()

  await page.goto('/')
  await button(page, 'Notifications').waitFor()
  await control('act', { user_id: '7', do: 'reply', id: data.id, text: 'So would the judge.' })
  for (const user_id of ['2', '3', '4', '5', '6', '7', '8', '9', '10', '11', '12'])
    await control('act', { user_id, do: 'comment', id: '20002' })
  await page.reload()
  await button(page, 'New notifications').click()
  const news = page.getByRole('button', { name: /So would the judge/ })
  await news.waitFor()
  expect(await findBarriers(page)).toEqual([])
  await news.click()
  await field(page).waitFor()
  const answer = await shown(page, 'So would the judge.').elementHandle()
  await page.waitForFunction((element) => {
    const { top = 0, bottom = 0 } = element?.getBoundingClientRect() ?? {}
    return top > 0 && bottom < 0.75 * innerHeight
  }, answer)

  await button(page, 'Go back').click()
  await button(page, 'Go back').click()
  await button(page, 'Notifications').waitFor()
})

test('what someone writes and picks stays when they look elsewhere, and a reload asks first', async () => {
  const page = await openAs('maya@example.com', '/')
  await page.getByText(/^How we talk about pictures/).click()
  await field(page).fill('Half a thought')
  await button(page, 'Add photos and videos').click()
  await page.getByRole('dialog').getByRole('checkbox').first().click()
  await button(page, 'Add 1 item').click()
  await button(page, 'Go back').click()
  await page.getByRole('tab', { name: 'Profile' }).click()

  const isAsked = page.waitForEvent('dialog')
  await page.close({ runBeforeUnload: true })
  await (await isAsked).dismiss()

  await page.getByRole('tab', { name: 'Home' }).click()
  await page.getByText(/^How we talk about pictures/).click()
  await button(page, 'Remove').waitFor()
  expect(await field(page).inputValue()).toBe('Half a thought')
})

test('what someone writes is there again when they had to sign in on the way', async () => {
  const email = 'maya@example.com'
  const page = await openAs(email, '/post/20002')
  await field(page).fill('She knows what she did.')
  await refuseSession('POST /api/v3/posts/*/comments')
  await button(page, 'Send').click()
  const reason = page.getByText('You’ve been signed out. Please sign in and try again.')
  await reason.waitFor()
  await signIn(page, { email, password })
  await button(page, 'Send').click()
  expect(await reason.count()).toBe(0)
  await page.getByText('Your comment has been posted.').waitFor()
  await shown(page, 'She knows what she did.').waitFor()
})
