/*
 * Checks the tags that the service suggests or completes, and the saving of edited ones. `settle`
 * is given a time in milliseconds, so the tests can stop before, during and after a delay. The
 * edits use `edit`, which pairs requests with their bodies, and `put`, which spells out the
 * expected pair; a photo's whole list of tags is sent, not the change.
 */
import { delay } from 'es-toolkit'
import {
  AUTH_OUT,
  AUTH_UPDATE,
  TAGS_ADD,
  TAGS_AUTOCOMPLETE_GET,
  TAGS_REMOVE,
  TAGS_SUGGEST_GET,
} from '../../app/core/actions'
import { getAlerts } from '../../app/state/alerts'
import { type Answer, startApp } from '../app'

const notReady = Response.json({ data: [] }, { status: 202 })

// The columns are the staged answers, the time to wait, the number of requests and the tags in the
// end. Two answers of 202 and then the tags make 3 requests; nine are staged for the second row,
// but the app stops at 5.
test.each<[string, Answer[], number, number, string[] | undefined]>([
  ['come once the service has looked at the photo', [notReady, notReady], 9000, 3, ['sea']],
  ['fail when it never does', Array(9).fill(notReady), 60_000, 5, undefined],
  ['fail when it can’t', [500], 1000, 1, undefined],
  ['fail when there are none in the answer', [{}], 1000, 1, undefined],
])('suggested tags %s', async (_, answers, time, requests, suggested) => {
  const app = startApp({ answer: () => answers.shift() ?? { data: ['sea'] }, token: 'a' })
  app.dispatch({ type: TAGS_SUGGEST_GET, id: '7' })
  // The second request for the same photo must not start another series; the counts above allow
  // for one.
  app.dispatch({ type: TAGS_SUGGEST_GET, id: '7' })
  await app.settle(time + 100)
  expect(app.requests).toEqual(Array(requests).fill('GET /api/v2/photos/7/suggested-tags'))
  const { tags } = app.getState()
  expect(tags.suggested['7']).toEqual(suggested)
  expect(tags.requesting['7']).toBe(false)
})

test('the next person asks for no suggestions of the last one', async () => {
  const app = startApp({ answer: notReady, token: 'a' })
  const { auth } = app.getState()
  app.dispatch({ type: TAGS_SUGGEST_GET, id: '7' })
  await app.settle()
  // The account changes between two tries. The 9000 ms that follow would suffice for the repeats,
  // yet the one request from before stays alone.
  if (auth) app.dispatch({ type: AUTH_UPDATE, auth: { ...auth, id: '2' } })
  await app.settle(9000)
  expect(app.requests).toHaveLength(1)
})

test('the service’s tags help to type', async () => {
  const app = startApp({ answer: ['sea', 'sky'] })
  app.dispatch({ type: TAGS_AUTOCOMPLETE_GET })
  await app.settle()
  expect(app.getState().tags.autocomplete).toEqual(['sea', 'sky'])
})

describe('edited tags', () => {
  const edit = (answer: () => Answer | Promise<Answer>) => {
    const app = startApp({ answer, token: 'a' })
    // `requests` and `sent` run in parallel, so one index finds the address and its body.
    const saved = () => app.requests.map((request, i) => `${request} ${app.sent[i]?.body}`)
    return { ...app, saved }
  }
  const put = (id: string, ...tags: string[]) =>
    `PUT /api/v2/photos/${id}/tags ${JSON.stringify({ tags })}`

  test('are saved together, a moment after the last change', async () => {
    const app = edit(() => 204)
    app.dispatch({ type: TAGS_ADD, ids: ['7', '8'], tags: ['sea', 'sky'] })
    await app.settle(900)
    app.dispatch({ type: TAGS_REMOVE, ids: ['7'], tags: ['sky'] })
    await app.settle(900)
    // 1800 ms have passed since the first change but 900 since the last, so a change starts the
    // wait anew. It is over by 1100 ms.
    expect(app.requests).toEqual([])
    await app.settle(200)
    expect(app.saved()).toEqual([put('7', 'sea'), put('8', 'sea', 'sky')])
    expect(app.getState().tags).toMatchObject({ unsaved: [], saving: [] })
  })

  test('that are refused are sent again with the next change, and the user hears of it', async () => {
    const answers = [500]
    const app = edit(() => answers.shift() ?? 204)
    app.dispatch({ type: TAGS_ADD, ids: ['7'], tags: ['sea'] })
    await app.settle(1100)
    expect(getAlerts(app.getState(), 'global')).toHaveLength(1)
    app.dispatch({ type: TAGS_ADD, ids: ['8'], tags: ['sky'] })
    await app.settle(1100)
    // Photo 7 goes out again with its old tag when photo 8 changes, since a refused edit stays
    // unsaved.
    expect(app.saved()).toEqual([put('7', 'sea'), put('7', 'sea'), put('8', 'sky')])
  })

  describe.each<[string, number, number]>([
    ['before they are sent', 500, 0],
    ['while they are on their way', 1100, 1],
    ['after they were refused', 2000, 1],
  ])('whose session ends %s', (_, time, tries) => {
    test.each([
      ['are saved when their author is back', '1', [put('7', 'sea'), put('8', 'sky')]],
      ['are not saved by somebody else', '2', [put('8', 'sky')]],
    ])('%s', async (_, id, saved) => {
      // The refusal takes 500 ms. Edits are sent after about a second, so at 1100 the request is
      // still on its way and at 2000 it has been refused.
      let answer = () => delay(500).then(() => 401)
      const app = edit(() => answer())
      const { auth } = app.getState()
      app.dispatch({ type: TAGS_ADD, ids: ['7'], tags: ['sea'] })
      await app.settle(time)
      app.dispatch({ type: AUTH_OUT, noReq: true })
      await app.settle(2000)
      expect(app.requests).toHaveLength(tries)

      answer = async () => 204
      if (auth) app.dispatch({ type: AUTH_UPDATE, auth: { ...auth, id, token: 'b' } })
      await app.settle(1100)
      // The last entry belongs to the edit that follows. Until then the returning author has photo
      // 7 saved and somebody else nothing.
      expect(app.saved().slice(tries)).toEqual(saved.slice(0, -1))
      // A new edit shows that saving works for whoever is signed in, and that it doesn't take the
      // other person's tags along.
      app.dispatch({ type: TAGS_ADD, ids: ['8'], tags: ['sky'] })
      await app.settle(1100)
      expect(app.saved().slice(tries)).toEqual(saved)
    })
  })

  test('wait for the ones before them', async () => {
    let arrive = () => {}
    const app = edit(
      () =>
        new Promise((resolve) => {
          arrive = () => resolve(204)
        }),
    )
    app.dispatch({ type: TAGS_ADD, ids: ['7'], tags: ['sea'] })
    await app.settle(1100)
    app.dispatch({ type: TAGS_ADD, ids: ['7'], tags: ['sky'] })
    await app.settle(5000)
    // Though the wait is long over, the second edit holds until the first is answered. Sent side
    // by side, the two lists could arrive in the wrong order.
    expect(app.requests).toHaveLength(1)
    arrive()
    await app.settle(1100)
    expect(app.saved()).toEqual([put('7', 'sea'), put('7', 'sea', 'sky')])
  })
})
