import {
  MEDIA_BLOCK,
  navigate,
  retryLater,
  SEARCH_RUN,
  search,
  searchFailure,
  searchFiltersChange,
  searchHistoryPop,
  searchMemoryCleanup,
  searchMore,
  searchResponse,
  searchUserResponse,
  searchVideoResponse,
  USER_BLOCK,
} from '../../app/core/actions'
import { configStream, remoteConfigDefaults } from '../../app/core/config'
import { createKey, noFilters, parseKey } from '../../app/core/searchKey'
import {
  getRound,
  getSuggestions,
  photoResults,
  videoResults,
} from '../../app/state/search/searchResults'
import { after, flatUser, medium, page, user } from './samples'

const open = (terms: string) => [navigate('Search', { terms }), search(terms)]
const find = (key: string, ...ids: string[]) =>
  searchResponse(key, page(ids.map((id) => medium(id))))
const known = (state: ReturnType<typeof after>) => Object.keys(state.search.found)

test.each(['constructor', '__proto__', 'toString'])('"%s" is a search like any other', (terms) => {
  const running = after(open(terms))
  expect(photoResults.isFailed(running)).toBe(false)
  expect(photoResults.isLoading(running)).toBe(true)

  const found = after([find(terms, '1', '2')], running)
  expect(photoResults.getIds(found)).toEqual(['1', '2'])
  expect(photoResults.isLoading(found)).toBe(false)
  expect(photoResults.getIds(after(open('cats'), found))).toEqual([])
})

test('other filters drop what was found without them, and may follow a failure', () => {
  const cats = after([
    ...open('cats'),
    find('cats', '1'),
    searchResponse('cats', page([medium('2')], 2)),
    searchVideoResponse('cats', page([medium('3')])),
    searchUserResponse('cats', page([user('4')])),
    searchFailure('cats', 'translation:streams.search.sorry_error'),
  ])
  const red = after([searchFiltersChange({ orientation: null, size: null, color: 'red' })], cats)

  expect(photoResults.getIds(red)).toEqual([])
  expect(videoResults.getIds(red)).toEqual([])
  expect(photoResults.isFailed(red)).toBe(false)
  expect(photoResults.isLoading(red)).toBe(true)
  expect(photoResults.nextPage(red)).toBe(1)
  const back = after([...open('dogs'), searchHistoryPop()], red)
  expect(back.search).toMatchObject({ key: 'cats', filters: { color: 'red' } })
  expect(red.search.found['cats']?.users?.pages).toEqual({ 1: ['4'] })
})

test('the same words once more begin anew, and are no further step to go back', () => {
  const cats = after(open('cats'))
  const again = after(open('cats'), cats)
  expect(getRound(again)).not.toBe(getRound(cats))
  expect(again.search.history).toEqual(cats.search.history)

  // The same filters also start a new round when they are applied again: else the list would keep its old position.
  const red = searchFiltersChange({ orientation: null, size: null, color: 'red' })
  const narrowed = after([red], cats)
  const back = after([searchFiltersChange(noFilters), red], narrowed)
  expect(getRound(back)).not.toBe(getRound(narrowed))
})

test('searching anew leaves no pages behind that were found with filters', () => {
  const state = after([
    ...open('cats'),
    searchFiltersChange({ orientation: null, size: null, color: 'red' }),
    find('cats', '1'),
    searchResponse('cats', page([medium('2')], 2)),
    ...open('cats'),
    find('cats', '5'),
  ])
  expect(photoResults.getIds(state)).toEqual(['5'])
})

test('a search that waits for a connection shows no spinner', () => {
  const run = { type: SEARCH_RUN, payload: { terms: 'cats' }, meta: { key: 'cats' } } as const
  const waiting = after([...open('cats'), retryLater(run)])
  expect(photoResults.isLoading(waiting)).toBe(false)
  expect(photoResults.isLoading(after([run], waiting))).toBe(true)
})

test('each kind of result fails by itself, and keeps its reason until it is asked for again', () => {
  const state = after([
    ...open('cats'),
    searchFailure('cats', 'translation:streams.search.sorry_error'),
  ])
  expect(photoResults.getMessage(state)).toBe('translation:streams.search.sorry_error')
  expect(photoResults.getStatus(state)).toBe('failed')
  expect(videoResults.getMessage(state)).toBeNull()
  expect(videoResults.getStatus(state)).toBe('loading')

  const asked = after([searchMore('cats')], state)
  expect(photoResults.getMessage(asked)).toBeNull()
  expect(photoResults.getStatus(asked)).toBe('loading')
})

test('related searches are told as texts, however the service sends them', () => {
  const odd = [null, '', { term: null }] as never[]
  const meta = { related_searches: ['kitten', { term: 'tiger' }, 'kitten', ...odd] }
  const state = after([...open('cats'), searchResponse('cats', { ...page([medium('1')]), meta })])
  expect(getSuggestions(state)).toEqual(['kitten', 'tiger'])
})

test('results live as long as the history names them', () => {
  const words = ['a', 'b', 'c', 'd', 'e', 'f']
  const searched = after(words.flatMap((word) => [...open(word), find(word, '1')]))
  expect(known(searched)).toEqual(['b', 'c', 'd', 'e', 'f'])

  const back = after([searchHistoryPop()], searched)
  expect(back.search).toMatchObject({ key: 'e', terms: 'e' })
  expect(known(after([searchMemoryCleanup()], back))).toEqual(['d', 'e'])

  const home = after([navigate('Home')], searched)
  expect(home.search.history).toEqual([])
  expect(known(after([navigate('Search', { terms: 'f' })], home))).toEqual(['f'])
})

test('results leave out blocked people and media, and a like leaves the list identical', () => {
  const theirs = medium('2', { user: flatUser('9') })
  const found = after([...open('cats'), searchResponse('cats', page([medium('1'), theirs]))])
  const list = photoResults.getIds(found)
  expect(list).toEqual(['1', '2'])

  const liked = after([{ type: '@@media/like/change', id: '1' }], found)
  expect(photoResults.getIds(liked)).toBe(list)
  expect(photoResults.getIds(after([{ type: USER_BLOCK, id: '9' }], liked))).toEqual(['1'])
  expect(photoResults.getIds(after([{ type: MEDIA_BLOCK, id: '1' }], liked))).toEqual(['2'])
})

describe('an advertisement', () => {
  const show = (rate: string) =>
    configStream.next({
      ...remoteConfigDefaults,
      base_feature_branded_ads_display: 'true',
      base_feature_branded_ads_rate: rate,
    })
  afterEach(() => configStream.next(undefined))

  test.each([
    { rate: '100', ids: ['1', '2', '3', '4'], place: 3 },
    { rate: '100', ids: ['1', '2'], place: 2 },
    { rate: '0', ids: ['1', '2', '3', '4'], place: -1 },
  ])('stands at $place among $ids at a rate of $rate', ({ rate, ids, place }) => {
    show(rate)
    const state = after([...open('cats'), find('cats', ...ids)])
    const isAd = (id: string) => id.startsWith('branded_ad')
    expect(photoResults.getIds(state).findIndex(isAd)).toBe(place)
    const more = after([searchResponse('cats', page([medium('8')], 2))], state)
    expect(photoResults.getIds(more).filter(isAd)).toHaveLength(place < 0 ? 0 : 1)
  })
})

test.each([
  { terms: ' red car\n', filters: undefined, key: 'red car', parsed: ['red car'] },
  { terms: undefined, filters: {}, key: '', parsed: [''] },
  {
    terms: 'red car',
    filters: { orientation: 'portrait', color: null },
    key: 'red car<|>{"color": null, "orientation": "portrait"}',
    parsed: ['red car', { color: null, orientation: 'portrait' }],
  },
  { terms: 'a<|>b', filters: undefined, key: 'a<|>b', parsed: ['a'] },
])('the key of $terms with $filters is $key', ({ terms, filters, key, parsed }) => {
  expect(createKey(terms, filters)).toBe(key)
  expect(parseKey(key)).toEqual(parsed)
})
