/*
 * Takes the composer through writing a post, editing one and leaving it, and compares what was
 * sent with what was typed. A new post goes from the picker to the text, while an edit starts at
 * the text. `open` fills the store first, then navigates and draws, and each request that is not a
 * GET gets the one answer the test gave, which may be a promise that is still open. The request
 * log shows what was published, and the active route shows whether the composer was left.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import PostEditScreen from '../../app/community/composer/PostEditScreen'
import {
  AUTH_OK,
  getCommunityPosts,
  navigate,
  refreshMyMediaApproved,
} from '../../app/core/actions'
import type { Params } from '../../app/core/navigation/routes'
import { getActiveRoute } from '../../app/core/navigation/state'
import { askBackListeners } from '../../app/platform/backListeners'
import { type Answer, startApp } from '../app'
import { currentUser, medium, page, post } from '../state/samples'

jest.mock('../../app/platform/orientation', () => ({ lockPortrait: () => () => {} }))

/**
 * Seven media, one more than a post may have, so that the limit can be reached and passed.
 */
const media = page(
  ['1', '2', '3', '4', '5', '6', '7'].map((id) => medium(id, { title: `No. ${id}` })),
)
const held = {
  ...post('5', { description: 'How I found this place by chance', community: { id: '10' } }),
  meta: { policy: { can_edit: true } },
}

/** The composer of the community 10; the service answers what is published as given. */
async function open(params?: Params, answer: Answer | Promise<Answer> = 500) {
  const app = startApp({
    token: 'a',
    answer: (request) => {
      if (!request.startsWith('GET')) return answer
      return request.includes('/me/media') ? media : page([held])
    },
  })
  // Post 5 and the media have to be in the store before the composer is drawn, since an edit takes
  // its text from the held post.
  app.dispatch(getCommunityPosts('10'))
  app.dispatch(refreshMyMediaApproved())
  await app.settle()
  app.dispatch(navigate('PostEdit', { id: '10', ...params }))
  // Taken once, so `draw` can show the composer again after the app has moved to another route.
  const route = getActiveRoute(app.getState().nav)
  const draw = () => (
    <Provider store={app}>
      <PostEditScreen route={route} />
    </Provider>
  )
  render(draw())
  // Empties the log in place, so that `getPublished` sees nothing from the preparation.
  app.sent.length = 0
  return {
    ...app,
    draw,
    getRoute: () => getActiveRoute(app.getState().nav).routeName,
    // Requests without a body give an empty array, which `flatMap` drops.
    getPublished: () => app.sent.flatMap(({ body }) => (body ? JSON.parse(`${body}`) : [])),
  }
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))
const pick = (...numbers: number[]) => {
  for (const number of numbers)
    fireEvent.press(screen.getByRole('checkbox', { name: `No. ${number}` }))
}
const getField = () => screen.getByLabelText('Tell the story behind your work')
const type = (text: string) => fireEvent.changeText(getField(), text)
const goBack = () => act(() => void askBackListeners())

const story = 'I waited a whole morning for this light.'

test('a post has up to six media, in the order in which they were picked', async () => {
  const app = await open({}, { data: post('9') })
  // The first six picks fill the post and the seventh is ignored, so 7 is missing from what is
  // published.
  pick(3, 1, 2, 4, 5, 6, 7)
  expect(screen.getByText('6 of 6 selected')).toBeTruthy()
  // Picking 1 again removes it from second place. The later ones move up, and 2 goes from third to
  // second, which its label shows.
  pick(1)
  expect(screen.getByRole('checkbox', { name: 'No. 2' })).toHaveTextContent('2')
  press('Next')
  type(`  ${story}\n`)
  press('Publish')
  // The second press comes while the first request is on its way and must not publish twice.
  press('Publish')
  await app.settle()
  expect(app.getPublished()).toEqual([
    { community_id: '10', description: story, medium_ids: ['3', '2', '4', '5', '6'] },
  ])
  expect(app.getRoute()).toBe('Home')
})

// The second text has 35 characters with its spaces but 29 without them, so the length is taken
// after trimming.
test.each([
  ['', false],
  [`   ${'x'.repeat(29)}   `, false],
  ['🐦'.repeat(30), true],
])('%j is long enough for a post: %s', async (text, isEnough) => {
  const app = await open()
  pick(1)
  press('Next')
  type(text)
  press('Publish')
  expect(app.getPublished()).toHaveLength(isEnough ? 1 : 0)
  expect(screen.queryByText('Please write at least 30 characters.') !== null).toBe(!isEnough)
})

test('a refused post stays as it was, and can be sent again when the notice has gone', async () => {
  const app = await open()
  pick(2)
  press('Next')
  type(story)
  press('Publish')
  await app.settle()
  // The notice of the refusal is still showing, so this press sends nothing. After two more
  // seconds the third press does, which makes two requests out of three presses.
  press('Publish')
  await app.settle(2000)
  press('Publish')
  expect(app.getPublished()).toHaveLength(2)
  expect(getField().props.value).toBe(story)
})

test('a text that is on its way stays as it was sent, and on screen', async () => {
  // A placeholder until the promise below is created; its executor runs at once and puts the real
  // `resolve` here.
  let answer = (_: Answer) => {}
  const app = await open(
    {},
    new Promise<Answer>((resolve) => {
      answer = resolve
    }),
  )
  pick(1)
  press('Next')
  type(story)
  press('Publish')
  // From here to the check, typing, a sample, the button and the back key each try to change or
  // leave the text while it is being sent.
  type('Corrected')
  press('Inspire me')
  press('Go back')
  goBack()
  expect(getField().props.value).toBe(story)
  answer({ data: post('9') })
  await app.settle()
  expect(app.getRoute()).toBe('Home')
})

test.each([
  ['Publish', {}],
  ['Save', { postId: '5' }],
])(
  'whoever has to sign in at "%s" finds the text again, and nobody else does',
  async (name, params) => {
    // The 401 is what leads to the sign-in instead of a notice in the composer.
    const app = await open(params, 401)
    if (name === 'Publish') {
      pick(1)
      press('Next')
    }
    type(story)
    press(name)
    await app.settle(5000)
    expect(app.getRoute()).toBe('Signup')

    // User 2 comes first on purpose: they must not see the text, and their visit must not use it
    // up before user 1, who wrote it, returns.
    for (const [id, texts] of [
      ['2', 0],
      ['1', 1],
    ] as const) {
      // The sign-in takes the place of the screen.
      screen.unmount()
      const payload = { ...currentUser({ max: 9, remaining: 9 }), id }
      const auth = { id, token: 'b', expires: '', providerId: 0 }
      act(() => void app.dispatch({ type: AUTH_OK, payload, auth }))
      render(app.draw())
      expect(screen.queryAllByDisplayValue(story)).toHaveLength(texts)
    }
  },
)

test('a sample can be taken back until it is changed', async () => {
  await open()
  pick(1)
  press('Next')
  type('My own')
  press('Inspire me')
  // Two samples in a row still leave a single step back, to the user's own text and not to the
  // first sample.
  press('Inspire me')
  const sample = getField().props.value
  expect(sample).not.toBe('My own')
  press('Undo')
  expect(getField().props.value).toBe('My own')

  press('Inspire me')
  const changed = `${getField().props.value}!`
  // A changed sample counts as the user's own text: Undo goes away, and after the next sample it
  // leads back to this version.
  type(changed)
  expect(screen.queryByRole('button', { name: 'Undo' })).toBeNull()
  press('Inspire me')
  press('Undo')
  expect(getField().props.value).toBe(changed)
})

test('an edit begins with the text that is there, and ends where it was begun', async () => {
  const app = await open({ postId: '5' }, { data: held })
  expect(getField().props.value).toBe('How I found this place by chance')
  type(story)
  press('Save')
  await app.settle()
  expect(app.requests).toContain('PATCH /api/v3/posts/5')
  // An edit sends the description alone, without the community or the media.
  expect(app.getPublished()).toEqual([{ description: story }])
  expect(app.getRoute()).toBe('Home')
})

test('back leads to the picker and then out, but not away from a text without a question', async () => {
  const app = await open()
  pick(1)
  press('Next')
  type(story)
  goBack()
  expect(screen.getByText('1 of 6 selected')).toBeTruthy()
  // From the picker, back would leave the composer, so the written text brings up the question.
  // The buttons take the same way further down, where Discard does leave.
  goBack()
  press('Keep writing')
  press('Next')
  expect(getField().props.value).toBe(story)
  press('Go back')
  press('Go back')
  press('Discard')
  expect(app.getRoute()).toBe('Home')
})
