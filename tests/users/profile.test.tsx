import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { Linking } from 'react-native'
import { Provider } from 'react-redux'
import { trackEvent } from '../../app/core/analytics/track'
import { share } from '../../app/platform/share'
import { CompactNameBanner } from '../../app/users/CompactNameBanner'
import { UserProfile } from '../../app/users/UserProfile'
import { startApp } from '../app'
import { flatUser } from '../state/samples'

jest.mock('../../app/platform/share', () => ({ share: jest.fn() }))
jest.mock('../../app/core/analytics/track', () => ({ trackEvent: jest.fn() }))

type Props = ComponentProps<typeof UserProfile>

const draw = (fields: Parameters<typeof flatUser>[1], props: Partial<Props> = {}) =>
  render(
    <Provider store={startApp()}>
      <UserProfile
        id="7"
        user={flatUser('7', fields)}
        withActions
        withSocial
        withStats
        {...props}
      />
    </Provider>,
  )

test('a member’s links open web pages and nothing else', () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true)
  const { unmount } = draw({
    location: 'Home',
    instagram: 'ada/../p?x',
    twitter: '@ada berg',
    website: 'https://ada.test',
  })
  for (const link of screen.getAllByRole('link')) fireEvent.press(link)
  expect(openURL.mock.calls.flat()).toEqual([
    'https://www.instagram.com/ada%2F..%2Fp%3Fx',
    'https://x.com/ada%20berg',
    'https://ada.test',
  ])
  expect(screen.getByText('Home')).toBeTruthy()
  // Many people have the same name on Instagram and Twitter.
  expect(screen.getByRole('link', { name: 'Twitter: @ada berg' })).toBeTruthy()

  unmount()
  draw({ website: 'javascript:alert(1)' })
  expect(screen.queryByRole('link')).toBeNull()
  expect(screen.getByText('javascript:alert(1)')).toBeTruthy()
})

test.each<[string, Parameters<typeof flatUser>[1], Partial<Props>, string[]]>([
  ['another member', { twitter: 'ada' }, {}, ['ada', 'Share']],
  ['oneself', { twitter: 'ada' }, { id: 'me', withActions: false }, ['Share', 'ada']],
  ['a place alone', { location: 'Oslo' }, { withActions: false, hideLocation: true }, []],
])('the links of %s', (_, fields, props, names) => {
  draw(fields, props)
  const links = screen.queryAllByText(/^(Share|ada|Oslo)$/)
  expect(links.map((link) => link.props['children'])).toEqual(names)
})

test('figures tell places in words, and a dash where there is none', () => {
  const figures = {
    image_views_all_time: 12_345,
    leaderboard_all_time_position: 22,
    leaderboard_last_30_days_position: 0,
  }
  const { unmount } = draw(figures)
  for (const name of ['Total views: 12.3k', 'All time: 22nd', 'Last 30 days: –'])
    expect(screen.getByLabelText(name)).toBeTruthy()
  unmount()
  draw({ ...figures, hide_from_leaderboard: true })
  expect(screen.queryByText('12.3k')).toBeNull()
})

test.each([
  { result: 'shared', reported: ['share'], label: 'Share' },
  { result: 'dismissed', reported: ['share', 'abort_share'], label: 'Share' },
  { result: 'copied', reported: ['share'], label: 'Copied' },
  { result: new Error('no sheet'), reported: ['share', 'abort_share'], label: 'Share' },
] as const)('sharing a member: $result', async ({ result, reported, label }) => {
  jest.mocked(trackEvent).mockClear()
  jest.mocked(share).mockImplementation(async () => {
    if (result instanceof Error) throw result
    return result
  })
  draw({ last_name: '', profile_url: 'https://o.test/@ada' })
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Share' })))
  expect(share).toHaveBeenLastCalledWith({ url: 'https://o.test/@ada', title: 'Ada on Ombrix' })
  expect(jest.mocked(trackEvent).mock.calls.map(([{ action }]) => action)).toEqual(reported)
  expect(screen.getByText(label)).toBeTruthy()
})

test.each([
  { last_name: 'Lovelace-B', isLandscape: false, views: 2 },
  { last_name: 'Lovelace-By', isLandscape: false, views: 1 },
  { last_name: 'Lovelace-By', isLandscape: true, views: 2 },
])('the bar’s picture gives way to long names: $last_name', ({ views, ...row }) => {
  const { isLandscape, last_name } = row
  render(<CompactNameBanner attrs={{ first_name: 'Ada', last_name }} isLandscape={isLandscape} />)
  const name = screen.getByText(`Ada ${last_name}`, { includeHiddenElements: true })
  expect(name.parent?.parent?.children).toHaveLength(views)
})
