import { fireEvent, render, screen } from '@testing-library/react-native'
import { AppState as System, Text } from 'react-native'
import { Provider } from 'react-redux'
import { navigate, REHYDRATE } from '../../app/core/actions'
import { getYearInReviewCurrentYear } from '../../app/core/config'
import { getActiveRoute } from '../../app/core/navigation/state'
import { getYearInReviewEntry, type YearInReviewEntry } from '../../app/state/stats/myYearInReview'
import { fitLines } from '../../app/stats/stories/kit/fitWords'
import { spread } from '../../app/stats/stories/kit/rows'
import { tellYear } from '../../app/stats/stories/year/tellYear'
import YearInReviewScreen from '../../app/stats/stories/year/YearInReviewScreen'
import { startApp } from '../app'

const hero = { kind: 'hero', year: '2024', active: true }
const community = 'community_intro community_funfact community_upload community_download'

type Known = { badges?: (typeof hero)[]; topics?: string[] }

const tell = (figures: YearInReviewEntry, { badges, topics }: Known) =>
  tellYear({
    currentUserId: '1',
    isSignedIn: true,
    attrs: { badges },
    yearInReview: { year: '2024', ...figures },
    myMedia: [],
    topics,
    collectionSpace: [],
    collectionYoga: [],
  })

test.each<[YearInReviewEntry, Known, told: string]>([
  [{}, {}, ''],
  [{ views_total: 0, downloads_total: 0, upload_total: 0 }, { topics: [] }, ''],
  [{ views_total: 1 }, {}, 'views'],
  [{ upload_total: 57 }, {}, 'uploads'],
  [{}, { topics: ['sea'] }, 'topics'],
  [{}, { badges: [hero] }, 'hero'],
  [{}, { badges: [{ ...hero, active: false }] }, ''],
  [{}, { badges: [{ ...hero, year: '2023' }, hero] }, ''],
  [
    { views_total: 1e12, downloads_total: 3, upload_total: 2 },
    { badges: [hero], topics: ['sea'] },
    'views downloads hero uploads topics',
  ],
])('a year with %o and %o tells "%s"', (figures, known, told) => {
  const pages = tell(figures, known)
  expect(pages.map(({ tracking_label }) => tracking_label).join(' ')).toBe(
    told && `intro ${told} ${community} conclusion`,
  )
})

test('the letters of the pages don’t grow with those of the phone', () => {
  const pages = tell({ views_total: 3, upload_total: 2 }, { badges: [hero], topics: ['sea'] })
  for (const { component } of pages) {
    render(<Provider store={startApp()}>{component}</Provider>)
    const texts = screen.UNSAFE_getAllByType(Text)
    expect(texts.every(({ props }) => props.allowFontScaling === false)).toBe(true)
  }
})

test.each([
  [0, ['-1 -2 -3 -4 -5', '-1 -2 -3 -4 -5', '-1 -2 -3 -4 -5']],
  [3, ['-1 -2 -3 -4 -5', 'm0 m1 m2 -1 -2', '-1 -2 -3 -4 -5']],
  [7, ['m0 m3 m6 -1 -2', 'm1 m4 -1 -2 -3', 'm2 m5 -1 -2 -3']],
  [40, ['m0 m3 m6 m9 m12', 'm1 m4 m7 m10 m13', 'm2 m5 m8 m11 m14']],
])('%d media fill three rows', (count, rows) => {
  const ids = Array.from({ length: count }, (_, index) => `m${index}`)
  expect(spread(ids).map((row) => row.join(' '))).toEqual(rows)
})

test.each([
  ['57 uploads', 40, '57 uploads'],
  ['12,345,678 downloads', 31, '12,345,678 downloads'],
  ['Thousands of new photos and videos', 40, 'Thousands of new\nphotos and videos'],
  ['Donaudampfschifffahrtsgesellschaft', 40, 'Donaudampfschifffahrtsgesellschaft'],
])('"%s" stands in the size %d on a phone', (text, size, lines) => {
  expect(fitLines(text, 40, 326)).toEqual({ text: lines, size })
})

beforeEach(() => {
  System.currentState = 'active'
})

async function open(id: string, token?: string) {
  const app = startApp({ token })
  app.dispatch({ type: REHYDRATE, payload: {} })
  app.dispatch(navigate('Home'))
  app.dispatch(navigate('YearInReview', { id }))
  const getRoute = () => getActiveRoute(app.getState().nav)
  render(
    <Provider store={app}>
      <YearInReviewScreen route={getRoute()} />
    </Provider>,
  )
  await app.settle()
  return { ...app, isOpen: () => getRoute().routeName === 'YearInReview' }
}

test.each([
  ['57', 57],
  ['abc', undefined],
  ['0', undefined],
])('the link with "%s" tells of %s uploads', async (id, uploads) => {
  const { getState } = await open(id)
  const year = getYearInReviewCurrentYear()
  expect(getYearInReviewEntry(getState(), year)?.upload_total).toBe(uploads)
})

test('a year without anything to tell is left by its button, or after ten seconds', async () => {
  const first = await open('abc', 'a')
  fireEvent.press(screen.getByRole('button', { name: 'Close' }))
  expect(first.isOpen()).toBe(false)
  screen.unmount()

  const { isOpen, settle } = await open('12')
  await settle(8500)
  expect([screen.queryByText('Loading…') !== null, isOpen()]).toEqual([true, true])
  await settle()
  expect(isOpen()).toBe(false)
})
