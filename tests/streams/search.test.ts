/*
 * Drives the app against a staged server and checks what a search asks for and what the state then
 * holds. Most tests begin with `searchCats`, dispatch further actions, let the app settle and
 * compare `app.requests`, the log of calls in order, with the addresses for photos, people and
 * videos. `found` reads the stored entry for cats, while `photoResults` gives the status and ids
 * of the search on show. Where the first search is of no interest, the log is emptied before the
 * part that counts.
 */
import {
  type Action,
  back,
  CONNECTION_CHANGE,
  navigate,
  search,
  searchChange,
  searchFiltersChange,
  searchGetSuggestions,
  searchHistoryPop,
  searchMore,
  searchUserRun,
} from '../../app/core/actions'
import { getActiveRoute } from '../../app/core/navigation/state'
import type { LoadStatus } from '../../app/state/loadStatus'
import { get } from '../../app/state/records'
import { photoResults } from '../../app/state/search/searchResults'
import { type Answer, startApp } from '../app'
import { medium, page } from '../state/samples'

const connect: Action = { type: CONNECTION_CHANGE, payload: true }
const portraits = { orientation: 'portrait', size: null, color: null }

const photos = 'GET /api/v3/search/photos?query=cats&per_page=15'
const people = 'GET /api/v3/search/users/?query=cats'
const videos = 'GET /api/v3/search/videos/?query=cats'

/** What is known of the search for cats. */
const found = ({ getState }: ReturnType<typeof startApp>) => get(getState().search.found, 'cats')

/**
 * Takes one answer for all requests or a function that chooses by request. The first search has
 * settled by the time the app is returned, unless the test holds its answers back.
 */
async function searchCats(answer: Answer | ((request: string) => Answer | Promise<Answer>)) {
  const app = startApp({ answer })
  app.dispatch(search('cats'))
  await app.settle()
  return app
}

test('a search finds photos, then people and videos', async () => {
  const app = await searchCats(page([medium('1')]))
  expect(app.requests).toEqual([photos, people, videos])
  expect(found(app)).toMatchObject({
    photos: { pages: { 1: ['1'] }, requesting: false },
    users: { pages: { 1: ['1'] }, requesting: false },
    videos: { pages: { 1: ['1'] }, requesting: false },
  })
})

test('a failing service is asked for each kind once, and again with the connection', async () => {
  const app = await searchCats(503)
  expect(app.requests).toEqual([photos, people, videos])
  // An outage is not stored as a failure of the search, because the requests are to be repeated
  // when the connection is reported again.
  expect(found(app)).toMatchObject({
    photos: { requesting: false, failed: false },
    users: { requesting: false, failed: false },
  })

  app.dispatch(connect)
  await app.settle()
  expect(app.requests.slice(3)).toEqual([photos, people, videos])
})

test.each<[string, Answer, LoadStatus]>([
  ['finds something', page([medium('1')]), 'ready'],
  ['finds nothing', page([]), 'complete'],
  ['is refused', 422, 'failed'],
  ['meets a broken service', 503, 'failed'],
  ['gets no answer', 'no connection', 'failed'],
])('a search that %s tells it apart from the others', async (_, answer, status) => {
  const app = await searchCats(answer)
  // The status says more than the stored flag: after a 503 the entry has `failed: false`, as the
  // test above shows, and yet the status is 'failed'.
  expect(photoResults.getStatus(app.getState())).toBe(status)
})

test.each([1, 2])('page %i is not asked for again once it has come after all', async (failing) => {
  let isDown = true
  const app = await searchCats((request) => {
    // The first page is asked for without a number, so no match means 1. The `&` matters:
    // `&per_page=15` must not be read as a page.
    const number = Number(/&page=(\d)/.exec(request)?.[1] ?? 1)
    return isDown && number === failing ? 503 : page([medium(`${number}`)], number)
  })
  const ask = async (action: Action) => {
    app.dispatch(action)
    await app.settle()
  }
  // Page 2 has to be asked for during the outage to fail; page 1 has already failed in
  // `searchCats`.
  if (failing > 1) await ask(searchMore('cats'))
  isDown = false
  // The new search brings page 1, and the two calls for more bring pages 2 and 3.
  await ask(search('cats'))
  await ask(searchMore('cats'))
  await ask(searchMore('cats'))

  app.requests.length = 0
  // The page that failed earlier must no longer be waiting for the connection. A late repeat would
  // show up in the emptied log and could set `current_page` back from 3.
  await ask(connect)
  expect(found(app)?.photos).toMatchObject({
    pages: { 1: ['1'], 2: ['2'], 3: ['3'] },
    pagination: { current_page: 3 },
    requesting: false,
  })
  expect(app.requests).toEqual([])
})

test('filters stay with their search, for later pages and after an outage too', async () => {
  let answer: Answer = page([medium('1')])
  const app = await searchCats(() => answer)
  app.requests.length = 0

  app.dispatch(searchFiltersChange(portraits))
  await app.settle()
  // Page 2 meets the outage, so it is asked for twice below: once in vain and once after
  // `connect`, both times with the filter.
  answer = 503
  app.dispatch(searchChange('cats f')) // the field forgets them
  app.dispatch(searchMore('cats'))
  await app.settle()
  answer = page([medium('2')], 2)
  app.dispatch(connect)
  await app.settle()
  // People are missing here because a change of filters repeats the search for photos and videos
  // alone.
  expect(app.requests).toEqual([
    `${photos}&orientation=portrait`,
    `${videos}&orientation=portrait`,
    `${photos}&page=2&orientation=portrait`,
    `${photos}&page=2&orientation=portrait`,
  ])
  expect(found(app)?.photos?.pages).toEqual({ 1: ['1'], 2: ['2'] })
})

test('a list that asks as soon as it may gets each page once', async () => {
  const app = startApp({
    // A single digit must end the address. `per_page=15` has two and doesn't match, so the first
    // request gets page 1, while `&page=4` gets page 4.
    answer: (request) => page([medium('1')], Number(/page=(\d)$/.exec(request)?.[1] ?? 1)),
  })
  // The dispatch happens inside a subscriber and so calls it again. This ends because asking for
  // more takes the status away from 'ready' at once; a status that stayed there would recurse
  // without end.
  app.subscribe(() => {
    if (photoResults.getStatus(app.getState()) === 'ready') app.dispatch(searchMore('cats'))
  })
  app.dispatch(search('cats'))
  await app.settle()
  // Eight addresses, for pages 2 to 9, follow the first request, which has no page number.
  const pages = Array.from({ length: 8 }, (_, i) => `${photos}&page=${i + 2}`)
  expect(app.requests.filter((request) => request.includes('photos'))).toEqual([photos, ...pages])
})

test('an answer from before the last change of filters is dropped', async () => {
  const answers: ((answer: Answer) => void)[] = []
  // Answers are kept back and given by hand. The photos come before people and videos, so entry 0
  // is the search without filters and entry 1 the one with them.
  const app = await searchCats(() => new Promise((resolve) => answers.push(resolve)))
  app.dispatch(searchFiltersChange(portraits))
  answers[1]?.(page([medium('2')]))
  await app.settle()
  // The older request is answered last. If the order of arrival decided, medium 1 would replace
  // medium 2.
  answers[0]?.(page([medium('1')]))
  await app.settle()
  expect(found(app)?.photos?.pages).toEqual({ 1: ['2'] })
})

test('more is loaded once at a time, for the words of the results, until there is no more', async () => {
  // The first call for more loses its connection; the second gets a page that calls itself number
  // 9.
  const answers: Answer[] = ['no connection', page([medium('2')], 9)]
  const app = await searchCats((request) =>
    request.includes('page=2') ? (answers.shift() ?? 404) : page([medium('1')]),
  )
  app.requests.length = 0
  app.dispatch(searchChange('dogs')) // typed meanwhile
  // The loop runs over a copy, since the answers are shifted out of the original meanwhile and it
  // would stop after one round.
  for (const _ of answers.slice()) {
    app.dispatch(searchMore('cats'))
    // Sent while the first is still on its way, this must cause no request: two rounds make two
    // requests, not four.
    app.dispatch(searchMore('cats'))
    await app.settle()
  }
  expect(app.requests).toEqual([`${photos}&page=2`, `${photos}&page=2`])
  // Pages are stored under the number in the answer, not the one asked for, hence 9 next to 1.
  expect(found(app)?.photos).toMatchObject({ failed: false, pages: { 1: ['1'], 9: ['2'] } })

  app.dispatch(searchMore('cats'))
  await app.settle()
  // Page 9 was the last, so this call sets a message in place of a third request.
  expect(app.requests).toHaveLength(2)
  expect(found(app)?.photos?.message).toBe('translation:streams.search.no_more_results_terms')
})

// An empty result counts as failed too, and differs from a real error in its message alone.
test.each<[string, Answer, string]>([
  ['nothing', page([]), 'no_results_terms'],
  [
    'nothing, with odd words about it',
    { ...page([]), meta: { related_searches: [null] } },
    'no_results_terms',
  ],
  ['a refusal', 422, 'sorry_error'],
  ['a lost connection', 'no connection', 'sorry_error'],
  ["a body that isn't JSON", new Response('<'), 'sorry_error'],
])('%s ends a search with a word about it', async (_, answer, text) => {
  const app = await searchCats(answer)
  const message = `translation:streams.search.${text}`
  expect(found(app)).toMatchObject({ photos: { message, failed: true, requesting: false } })
  app.dispatch(searchUserRun('cats'))
  await app.settle()
  // The three are photos, people and videos of the first search. The photos' failure hasn't kept
  // the others from being asked for, and `searchUserRun` adds no request.
  expect(app.requests).toHaveLength(3)
})

test('submitted again, a search is made anew: after a failure, and without its filters', async () => {
  let answer: Answer = 'no connection'
  const app = await searchCats(() => answer)
  // Empties the log first, so what it returns are the requests of this one submission.
  const submit = async () => {
    app.requests.length = 0
    app.dispatch(search('cats'))
    await app.settle()
    return app.requests
  }

  answer = page([medium('1')])
  expect(await submit()).toEqual([photos, people, videos])
  expect(found(app)).toMatchObject({ photos: { failed: false, message: undefined } })

  app.dispatch(searchFiltersChange(portraits))
  await app.settle()
  answer = page([medium('2')])
  // The people found by the last submission are kept. Photos and videos were replaced by filtered
  // ones, so they are fetched again without the filter.
  expect(await submit()).toEqual([photos, videos])
  expect(found(app)?.videos?.pages).toEqual({ 1: ['2'] })
})

// The words serve both as a key in the state and as part of an address. 'constructor' is a name
// that plain objects inherit, '..' is a step up in a path, and a lone surrogate makes
// `encodeURIComponent` throw unless it is replaced, here by U+FFFD, which is `%EF%BF%BD`.
test.each([
  { terms: 'a&b=c#d', query: 'a%26b%3Dc%23d' },
  { terms: 'constructor', query: 'constructor' },
  { terms: '..', query: '..' },
  { terms: 'cats<|>{"per_page": 9999}', query: 'cats%3C%7C%3E%7B%22per_page%22%3A%209999%7D' },
  { terms: 'cat \ud83d', query: 'cat%20%EF%BF%BD' },
])('$terms is searched for as it was typed', async ({ terms, query }) => {
  const app = startApp({ answer: page([]) })
  app.dispatch(searchChange(terms))
  app.dispatch(searchGetSuggestions(terms))
  app.dispatch(search(terms))
  // The search and the navigation carry the same words and must lead to one set of requests, not
  // two.
  app.dispatch(navigate('Search', { terms }))
  await app.settle()
  const asked = app.requests.filter((request) => !request.includes('suggestions'))
  expect(asked).toEqual([
    `GET /api/v3/search/photos?query=${query}&per_page=15`,
    `GET /api/v3/search/users/?query=${query}`,
    `GET /api/v3/search/videos/?query=${query}`,
  ])
  expect(photoResults.getStatus(app.getState())).toBe('complete')
})

test('a search that is sent offline shows nothing of the last one, and begins with the connection', async () => {
  const app = await searchCats(page([medium('1')]))
  // Sends the search and opens its screen, both with the same words.
  const submit = (terms: string) => {
    app.dispatch(search(terms))
    app.dispatch(navigate('Search', { terms }))
  }
  submit('cats')
  app.dispatch({ type: CONNECTION_CHANGE, payload: false })
  // The repeated 'dogs' checks that the last submission decides, not the order in which the words
  // were first seen.
  for (const terms of ['dogs', 'cows', 'dogs']) submit(terms)
  expect(photoResults.getStatus(app.getState())).toBe('offline')
  // The photos of cats are still known from the start, but must not stand under other words.
  expect(photoResults.getIds(app.getState())).toEqual([])

  app.dispatch(connect)
  await app.settle()
  expect(app.getState().search).toMatchObject({ key: 'dogs', terms: 'dogs' })
  expect(photoResults.getIds(app.getState())).toEqual(['1'])
})

test('filters that are chosen offline are looked for with the connection', async () => {
  let answer: Answer = page([medium('1')])
  const app = await searchCats(() => answer)
  answer = 'no connection'
  app.dispatch({ type: CONNECTION_CHANGE, payload: false })
  app.dispatch(searchFiltersChange(portraits))
  await app.settle()
  expect(photoResults.getStatus(app.getState())).toBe('offline')

  answer = page([medium('2')])
  app.dispatch(connect)
  await app.settle()
  expect(app.requests).toContain(`${photos}&orientation=portrait`)
  // Medium 1 belongs to the search without filters; medium 2 shows that the filtered one has taken
  // its place.
  expect(photoResults.getIds(app.getState())).toEqual(['2'])
})

test('what has failed can be asked for again', async () => {
  let answer: Answer = 503
  const app = await searchCats(() => answer)
  answer = page([medium('1')])
  app.dispatch(searchMore('cats'))
  // Read before anything settles: the status must change with the dispatch. No page has come yet,
  // so asking for more fetches the first one.
  expect(photoResults.getStatus(app.getState())).toBe('loading')
  await app.settle()
  expect(photoResults.getIds(app.getState())).toEqual(['1'])
})

test('the address names the search on show, and a screen that opens anew has no earlier ones', async () => {
  const app = startApp()
  const open = (terms: string) => app.dispatch(navigate('Search', { terms }))
  const getTerms = () => getActiveRoute(app.getState().nav).params?.['terms']
  open('cats')
  open('dogs')
  // Going back in the history has to change the route's parameter along with the key, or the
  // address would still say 'dogs'.
  app.dispatch(searchHistoryPop())
  expect(getTerms()).toBe('cats')
  expect(app.getState().search.key).toBe('cats')

  app.dispatch(navigate('Media', { id: '7' }))
  open('cows')
  // 'cats' and 'cows' are left, as 'dogs' was popped. Once the screen has been left with `back`,
  // 'mice' starts a history of its own.
  expect(app.getState().search.history).toHaveLength(2)
  app.dispatch(back())
  open('mice')
  expect(app.getState().search.history).toHaveLength(1)
})

describe('suggestions', () => {
  // The null and the repeated word are there on purpose: a single 'cats' may be shown.
  const answer = {
    data: { id: '1', type: 'suggestions', attributes: { suggestions: ['cats', null, 'cats'] } },
  }

  test.each<[string, Action | undefined, string[]]>([
    ['show while their words stand in the field', undefined, ['cats']],
    ['are dropped when more was typed', searchChange('cat f'), []],
    ['are dropped after the search was sent', search('cat'), []],
  ])('%s', async (_, next, shown) => {
    const app = startApp({ answer: (request) => (request.includes('suggest') ? answer : 503) })
    app.dispatch(searchChange('cat'))
    app.dispatch(searchGetSuggestions('cat'))
    // This comes before the app settles, so the suggestions arrive when the field or the search
    // has already moved on.
    if (next) app.dispatch(next)
    await app.settle()
    expect(app.requests[0]).toBe('GET /api/v3/search/suggestions/cat')
    expect(app.getState().search.suggestions).toEqual(shown)
  })

  // Here the order is turned round: the request for suggestions comes late, as from a delayed
  // handler, and its answer must not show either.
  test.each<[string, Action]>([
    ['the field was emptied', searchChange('')],
    ['the search was sent', search('cat')],
  ])('that are asked for only after %s do not show', async (_, before) => {
    const app = startApp({ answer: (request) => (request.includes('suggest') ? answer : 503) })
    app.dispatch(searchChange('cat'))
    app.dispatch(before)
    app.dispatch(searchGetSuggestions('cat'))
    await app.settle()
    expect(app.getState().search.suggestions).toEqual([])
  })
})
