import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import {
  blockMedium,
  navigate,
  search,
  searchFiltersChange,
  storeDimensions,
} from '../../app/core/actions'
import { trackEvent } from '../../app/core/analytics/track'
import { noFilters } from '../../app/core/searchKey'
import i18n from '../../app/core/texts/translation'
import SearchScreen from '../../app/search/SearchScreen'
import { type Answer, startApp } from '../app'
import { medium, user } from '../state/samples'

jest.mock('../../app/core/analytics/track', () => ({
  ...jest.requireActual('../../app/core/analytics/track'),
  trackEvent: jest.fn(),
}))

/** All on one page. */
const all = <R,>(data: R[]) => ({
  data,
  pagination: { current_page: 1, total_pages: 1, total_results: data.length },
})
const photo = all([medium('1', { title: 'Fog' })])
const clip = all([medium('2', { title: 'Waves' })])
const ada = all([user('3', { first_name: 'Ada', last_name: 'Berg' })])
const sorry = 'Sorry, something went wrong. Please try again.'
const nothing = 'Sorry, we found nothing for "sea".'

type Answers = { photos: Answer; videos: Answer; users: Answer }

/** The number of searches so far: each opens a screen of its own. */
let searches = 0

async function searchSea(answers: Answers, terms = 'sea') {
  const answer = (request: string) => {
    const [, vertical] = /search\/(photos|videos|users)/.exec(request) ?? []
    return vertical ? answers[vertical as keyof Answers] : 404
  }
  const app = startApp({ answer })
  app.dispatch(storeDimensions({ width: 390, height: 844 }))
  app.dispatch(search(terms))
  app.dispatch(navigate('Search', { terms }))
  render(
    <Provider store={app}>
      <SearchScreen route={{ key: `search-${++searches}`, routeName: 'Search' }} />
    </Provider>,
  )
  await app.settle()
  return app
}

const showTab = (name: string) => fireEvent.press(screen.getByRole('tab', { name }))

test.each<[string, Answers, Record<'Photos' | 'Videos' | 'People', string>]>([
  [
    'what was found',
    { photos: photo, videos: clip, users: ada },
    { Photos: 'Fog', Videos: 'Waves', People: 'Ada Berg' },
  ],
  [
    'that there is nothing',
    { photos: photo, videos: all([]), users: all([]) },
    { Photos: 'Fog', Videos: nothing, People: nothing },
  ],
  [
    'that it failed',
    { photos: all([]), videos: 503, users: 422 },
    { Photos: nothing, Videos: sorry, People: sorry },
  ],
])('each tab tells for itself %s', async (_, answers, texts) => {
  await searchSea(answers)
  for (const [name, text] of Object.entries(texts)) {
    showTab(name)
    expect([...screen.queryAllByText(text), ...screen.queryAllByLabelText(text)]).not.toEqual([])
  }
})

test('results that are all blocked are told like none', async () => {
  const app = await searchSea({ photos: photo, videos: clip, users: ada })
  act(() => void app.dispatch(blockMedium('1')))
  expect(screen.getByText(nothing)).toBeTruthy()
})

test('a tab reports nothing before it shows, with another search too', async () => {
  jest.mocked(trackEvent).mockClear()
  const getReports = () =>
    jest
      .mocked(trackEvent)
      .mock.calls.filter(([{ category }]) => category === 'search_no_results')
      .map(([{ property }]) => property)
  const app = await searchSea({ photos: photo, videos: all([]), users: all([]) })
  expect(getReports()).toEqual([])
  showTab('Videos')
  expect(getReports()).toEqual(['video'])

  showTab('Photos')
  act(() => void app.dispatch(search('sun')))
  await app.settle()
  expect(getReports()).toEqual(['video'])
})

test('nothing but blanks finds nothing, with filters too', async () => {
  const app = await searchSea({ photos: photo, videos: clip, users: ada }, '  ')
  expect(screen.getByText('Sorry, we found nothing.')).toBeTruthy()
  act(() => void app.dispatch(searchFiltersChange(noFilters)))
  await app.settle()
  expect(screen.getByText('Sorry, we found nothing.')).toBeTruthy()
})

test('what was found is told in the language that arrives later', async () => {
  await searchSea({ photos: all([]), videos: all([]), users: all([]) })
  await act(() => i18n.changeLanguage('de_de'))
  expect(screen.getByText('Leider haben wir für "sea" nichts gefunden.')).toBeTruthy()
  await act(() => i18n.changeLanguage('en_us'))
})

test('filters count once they are applied, for photos and clips', async () => {
  const app = await searchSea({ photos: photo, videos: clip, users: ada })
  const choose = (name: string) => fireEvent.press(screen.getByRole('radio', { name }))
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))

  press('Filters')
  await app.settle()
  app.requests.length = 0
  choose('Portrait')
  choose('Newest')
  choose('Blue')
  choose('All colors')
  expect(app.requests).toEqual([])
  press('Apply filters')
  await app.settle()
  const filters = 'orientation=portrait&sort=desc'
  expect(app.requests).toEqual([
    `GET /api/v3/search/photos?query=sea&per_page=15&${filters}`,
    `GET /api/v3/search/videos/?query=sea&${filters}`,
  ])

  press('Filters')
  await app.settle()
  expect(screen.getByRole('radio', { name: 'Portrait', checked: true })).toBeTruthy()
  press('Clear')
  await app.settle()
  expect(app.requests.at(-1)).toBe('GET /api/v3/search/videos/?query=sea')
})
