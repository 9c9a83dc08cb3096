/*
 * Drives the post screen against a scripted service, covering loading, writing, replying, paging
 * and the rights of the reader. The function open starts the app, draws the screen for post 5,
 * then loads that post; its show moves to another post in the same store. What must outlast a
 * screen, such as an unsent text, is therefore tested by leaving a post and returning to it. Tests
 * drive the screen by button names and read the field, the store or the list of requests.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { FlatList } from 'react-native'
import { Provider } from 'react-redux'
import PostDetailScreen from '../../app/community/post/PostDetailScreen'
import {
  type Action,
  AUTH_OK,
  AUTH_OUT,
  CONNECTION_CHANGE,
  getCommunityPostMulti,
} from '../../app/core/actions'
import type { Comment } from '../../app/core/api'
import type { ScreenRoute } from '../../app/core/navigation/state'
import { type Answer, startApp } from '../app'
import { comment, currentUser, page, post } from '../state/samples'

// The screen gets a lock that does nothing, which still returns a function to release it.
jest.mock('../../app/platform/orientation', () => ({ lockPortrait: () => () => {} }))

/**
 * The policy replaces the whole meta, so a right that isn't listed is absent and not false.
 */
const withRights = (
  made: Comment,
  policy: NonNullable<Comment['meta']>['policy'] = { can_reply: true },
): Comment => ({ ...made, meta: { policy } })

const reply = (id: string) => comment(id, { text: `Reply ${id}`, parent_comment_id: '8' })
/**
 * Three comments with different gaps: 8 can be answered and brings one of its three replies along,
 * 9 has no author but can be deleted, and 10 has no rights, no date and null for attachments.
 */
const comments = page([
  withRights(comment('8', { text: 'First', replies_count: 3, highlighted_reply: reply('81') })),
  withRights(comment('9', { text: 'Second', author: null }), { can_delete: true }),
  withRights(comment('10', { text: 'Third', attachments: null, created_at: null }), {}),
])

type Open = {
  token?: string
  params?: object
  answer?: (request: string) => Answer | Promise<Answer>
  /**
   * Gets the last character of the request, so posts in these tests need ids of one character.
   */
  getPost?: (id: string) => Answer
  /**
   * Is handed dispatch so that a test can change the store while a page is being answered.
   */
  getComments?: (page: number, dispatch: (action: Action) => void) => Answer
}

/** The screen of the post 5, before anything of it is there. */
async function open({
  token = 'a',
  params,
  answer,
  getPost = (id) => ({ data: post(id) }),
  getComments = () => comments,
}: Open = {}) {
  const app = startApp({
    token,
    answer: (request) => {
      // The order of these checks matters: the path of replies also contains /comments, and the
      // second page of replies also matches the general check for replies.
      if (request.includes('/replies?page=2'))
        return { data: [reply('83')], pagination: { current_page: 2, total_pages: 2 } }
      if (request.startsWith('GET') && request.includes('/replies'))
        return page([reply('81'), reply('82')], 1, 3)
      // The first page is asked for without a number, so a missing page= counts as 1.
      if (request.startsWith('GET') && request.includes('/comments'))
        return getComments(Number(request.split('page=')[1] ?? 1), app.dispatch)
      if (request.startsWith('GET')) return getPost(request.slice(-1))
      // Writing fails with 404 unless the test gives an answer of its own.
      return answer?.(request) ?? 404
    },
  })
  const draw = (id: string) => {
    const route: ScreenRoute = { key: 'post', routeName: 'PostDetail', params: { ...params, id } }
    // Keying by id mounts a new screen for each post, so component state can't carry over from one
    // to the next; only the store can.
    return (
      <Provider store={app}>
        <PostDetailScreen key={id} route={route} />
      </Provider>
    )
  }
  const { rerender } = render(draw('5'))
  const load = async (id: string) => {
    // The void keeps the result of dispatch from act, which would turn asynchronous if it were
    // given a promise.
    act(() => void app.dispatch(getCommunityPostMulti(id)))
    await app.settle(3000)
  }
  await load('5')
  return {
    ...app,
    // Comes after the spread, so it replaces the app's own settle by one with a fixed time.
    settle: () => app.settle(3000),
    show: async (id: string) => {
      rerender(draw(id))
      await load(id)
    },
  }
}

test.each([
  { answer: 404, text: 'This post isn’t available' },
  { answer: 500, text: 'Something went wrong while loading.' },
])('a post that doesn’t come says why: $answer', async ({ answer, text }) => {
  await open({ getPost: () => answer })
  expect(screen.getByText(text)).toBeTruthy()
})

/**
 * Buttons of the same name are told apart by their place on the screen, the first by default.
 */
const press = (name: string, place = 0) =>
  fireEvent.press(screen.getAllByRole('button', { name })[place]!)
const getField = () => screen.getByLabelText('Add a comment')
const type = (text: string) => fireEvent.changeText(getField(), text)
const getText = () => getField().props['value']

test('each answer has a text of its own, which stays locked until the service has taken it', async () => {
  // The first sending fails and the second succeeds; a third would get 404.
  const answers: Answer[] = [500, { data: reply('84') }]
  const app = await open({ answer: () => answers.shift() ?? 404 })
  expect(screen.getByRole('button', { name: 'Send' })).toBeDisabled()
  // A single space is enough to enable the button.
  type(' ')
  expect(screen.getByRole('button', { name: 'Send' })).toBeEnabled()
  type('To all')
  // The comment and the reply have separate texts, so the field is empty here and "To all" returns
  // on Cancel.
  press('Reply')
  expect(getText()).toBe('')
  type('To Ada')
  press('Cancel')
  expect(getText()).toBe('To all')
  press('Reply')
  expect(getText()).toBe('To Ada')

  // Both rounds lock the field while the text is on its way. The 500 gives "To Ada" back for
  // another try, and the success clears it.
  for (const left of ['To Ada', '']) {
    press('Send')
    expect(getField().props['editable']).toBe(false)
    expect(getText()).toBe('To Ada')
    await app.settle()
    expect(getField().props['editable']).toBe(true)
    expect(getText()).toBe(left)
  }
  const sent = app.requests.filter((request) => request.startsWith('POST'))
  expect(sent).toEqual(Array(2).fill('POST /api/v3/comments/8/replies'))
  // A reply that was sent leaves the form in answering mode, so Cancel is still there to lead back
  // to the comment's text.
  press('Cancel')
  expect(getText()).toBe('To all')
})

test('the next post begins with nothing written and nobody to answer', async () => {
  const { show } = await open()
  type('To all')
  press('Reply')
  await show('6')
  expect(getText()).toBe('')
  expect(screen.queryByRole('button', { name: 'Cancel' })).toBeNull()
})

const signOut: Action = { type: AUTH_OUT, noReq: true }
/**
 * The id comes after the spread, so it wins over that of the sample user.
 */
const signIn = (id: string): Action => {
  const auth = { id, token: 'b', expires: '', providerId: 0 }
  return { type: AUTH_OK, auth, payload: { ...currentUser({ max: 9, remaining: 9 }), id } }
}

test.each<[string, Answer, Action[], left: string]>([
  ['refused', 500, [], 'Nice'],
  ['taken', { data: comment('84') }, [], ''],
  ['taken after the sign-out', { data: comment('84') }, [signOut], ''],
])('a text outlasts its form until it is sent: %s', async (_, answer, meanwhile, left) => {
  // The promise runs its function at once, so give is the real resolver before the app starts. The
  // test can then hold the answer back for as long as it likes.
  let give = (_: Answer) => {}
  const waiting = new Promise<Answer>((resolve) => {
    give = resolve
  })
  const app = await open({ answer: () => waiting })
  const run = (...actions: Action[]) => act(() => actions.forEach(app.dispatch))
  const post = '7'
  await app.show(post)
  type('Nice')
  await app.show('8')
  expect(getText()).toBe('')
  await app.show(post)
  // A reply that was begun and cancelled must not come back in place of the comment that is sent.
  press('Reply')
  type('To Ada')
  press('Cancel')
  press('Send')
  await app.show('8')
  await app.show(post)
  // The post was left and reopened during the sending, so both the text and its lock must come
  // from outside the screen.
  expect(getField().props).toMatchObject({ value: 'Nice', editable: false })

  // Another post is on the screen when the answer arrives, so no form of post 7 is there to
  // receive it.
  await app.show('8')
  run(...meanwhile)
  give(answer)
  await app.settle()
  // Account 2 must find nothing of what account 1 wrote. It is tried first, so the refused text
  // must also survive somebody else's session.
  for (const [id, text] of [
    ['2', ''],
    ['1', left],
  ] as const) {
    run(signOut, signIn(id))
    await app.show(post)
    expect(getText()).toBe(text)
  }
})

test('a post that was opened to answer a comment does so once both are there', async () => {
  await open({ params: { replyId: '8' } })
  // Cancel shows only while a comment is being answered, so it proves that the form took the
  // replyId.
  expect(screen.getByRole('button', { name: 'Cancel' })).toBeTruthy()
})

// Each page holds one comment, with the page number and a zero as its id, so 20 is on page 2 and
// 99 on none. Pages start at 1, so a scrollsAt of 0 means that nobody scrolls.
test.each<[what: string, commentId: string, scrollsAt: number, pages: number]>([
  ['it stands on the second page', '20', 0, 2],
  ['it is gone', '99', 0, 3],
  ['someone scrolls', '99', 2, 2],
])(
  'a post that was opened for a comment asks for more of them until %s',
  async (_, commentId, scrollsAt, pages) => {
    const asked: number[] = []
    await open({
      params: { commentId },
      getComments: (current_page) => {
        asked.push(current_page)
        const place = { nativeEvent: { contentOffset: { y: 9 } } }
        // The scroll happens before page 2 is handed over, so the screen must already have given
        // up the search when that page arrives.
        if (current_page === scrollsAt) fireEvent.scroll(screen.UNSAFE_getByType(FlatList), place)
        return { data: [comment(`${current_page}0`)], pagination: { current_page, total_pages: 3 } }
      },
    })
    expect(asked).toEqual([1, 2, 3].slice(0, pages))
  },
)

test('a comment is still looked for when the connection returns', async () => {
  const setConnected = (payload: boolean): Action => ({ type: CONNECTION_CHANGE, payload })
  const { dispatch, settle, requests } = await open({
    params: { commentId: '20' },
    // The connection drops while page 1 is being answered, which leaves the search for comment 20
    // unfinished.
    getComments: (current_page, dispatch) => {
      dispatch(setConnected(false))
      return { data: [comment(`${current_page}0`)], pagination: { current_page, total_pages: 3 } }
    },
  })
  // Cleared so that the list shows what the return of the connection brings: page 2 alone, without
  // page 1 again.
  requests.length = 0
  act(() => void dispatch(setConnected(true)))
  await settle()
  expect(requests).toEqual(['GET /api/v3/posts/5/comments?page=2'])
})

test('an age goes on while it shows', async () => {
  // By the service, whose clock is ahead.
  const created_at = new Date(Date.now() + 4000).toISOString()
  const { settle } = await open({ getComments: () => page([comment('8', { created_at })]) })
  // The date may still lie in the future here, yet it must read as an age.
  expect(screen.getByText(/^\d seconds ago$/)).toBeTruthy()
  // These are 24 rounds of 3 seconds, 72 in all. Less the 4 seconds that the date is ahead, the
  // age is past one minute and short of two.
  for (const _ of Array(24)) await settle()
  expect(screen.getByText('1 minute ago')).toBeTruthy()
})

test('a comment offers what its reader may do, and shows what there is of it', async () => {
  await open()
  const [first, second, ...others] = screen.getAllByRole('button', { name: 'Reply' })
  expect(first).toBeEnabled()
  expect(second).toBeDisabled()
  expect(others).toEqual([])
  expect(screen.getByText(/^Third/)).toBeTruthy()
  // A null date that was read as a number would be 1970, which shows as fifty-odd years ago.
  expect(screen.queryByText(/5\d years ago/)).toBeNull()

  // Delete only asks at first, so the question must appear.
  press('Delete')
  expect(screen.getByText('Delete this comment?')).toBeTruthy()
})

test.each(['Add a comment', 'Add photos and videos', 'Send'])(
  'visitors are asked to join wherever they press: %s',
  async (name) => {
    const { getState } = await open({ token: '' })
    // For a visitor even Send must react with nothing written, where a member finds it disabled.
    press(name)
    expect(getState().toggles).toMatchObject({ likeCTA: true })
  },
)

test('replies come page by page once someone wants to see them all', async () => {
  const { settle, show, requests } = await open()
  const getShown = () => screen.getAllByText(/^Reply 8/).map(({ children }) => `${children}`.trim())
  // Reply 81 came with its comment. It is also on the first page of replies, and must not be
  // listed twice.
  expect(getShown()).toEqual(['Reply 81'])
  press('View all 3 replies')
  await settle()
  expect(getShown()).toEqual(['Reply 81', 'Reply 82'])
  press('Show more replies')
  await settle()
  expect(getShown()).toEqual(['Reply 81', 'Reply 82', 'Reply 83'])
  expect(screen.queryByRole('button', { name: 'Show more replies' })).toBeNull()

  // There may be new ones by now.
  for (const id of ['6', '5']) await show(id)
  requests.length = 0
  press('View all 3 replies')
  await settle()
  expect(requests).toContain('GET /api/v3/comments/8/replies')
})
