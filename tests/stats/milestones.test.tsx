import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { ME_LOADED, navigate, REHYDRATE, setMilestone } from '../../app/core/actions'
import type { Params } from '../../app/core/navigation/routes'
import { getActiveRoute } from '../../app/core/navigation/state'
import i18n, { t } from '../../app/core/texts/translation'
import { isToggleOpen } from '../../app/state/toggles'
import { formatMilestoneValue } from '../../app/stats/stories/milestone/formatMilestoneValue'
import MilestoneScreen from '../../app/stats/stories/milestone/MilestoneScreen'
import MilestoneUpload from '../../app/stats/stories/milestone/MilestoneUpload'
import { startApp } from '../app'
import { currentUser } from '../state/samples'

test.each([
  [-3, '0'],
  [0, '0'],
  [9999, '9999'],
  [10_000, '10K'],
  [15_500, '15.5K'],
  [999_999, '1000K'],
  [1_000_000, '1 million'],
  [2_500_000, '2.5 million'],
  [1e12, '1 trillion'],
])('%d views are celebrated as "%s"', (value, text) => {
  expect(formatMilestoneValue(value, t)).toBe(text)
})

test('millions of views are celebrated in the language of the app', async () => {
  await i18n.changeLanguage('ru_ru')
  expect(formatMilestoneValue(2_500_000, t)).toBe('2,5 млн')
  await i18n.changeLanguage('en_us')
})

type Outcome = { isVisitor?: true; isFirst?: true; stored: object; shown?: string }
const nonsense = ['0', 'abc', '-5', '1e3', '٣', '9'.repeat(400)].map((id): [Params, Outcome] => [
  { id },
  { stored: { views: 7000 } },
])

test.each<[link: Params, Outcome]>([
  [{ id: '10000' }, { stored: { views: 10_000 }, shown: '10K' }],
  [{ id: '10000' }, { isVisitor: true, stored: { views: 10_000 } }],
  [{ live_views: true }, { stored: { timetovalue: 0 }, shown: '1,234,567' }],
  [{}, { stored: { views: 7000 }, shown: '7000' }],
  [{}, { isFirst: true, stored: {} }],
  ...nonsense,
])('a link with %o leads to %o', async (link, { isVisitor, isFirst, stored, shown }) => {
  const app = startApp(isVisitor ? {} : { token: 'a' })
  const me = currentUser({ max: 1, remaining: 1 })
  me.attributes.image_views_all_time = 1_234_567
  app.dispatch({ type: REHYDRATE, payload: {} })
  app.dispatch({ type: ME_LOADED, payload: me })
  if (!isFirst) app.dispatch(setMilestone(7000, 'views'))
  app.dispatch(navigate('Home'))
  app.dispatch(navigate('MilestoneCelebration', link))

  const getRoute = () => getActiveRoute(app.getState().nav)
  render(
    <Provider store={app}>
      <MilestoneScreen route={getRoute()} />
    </Provider>,
  )
  await app.settle()
  const milestones = Object.entries(app.getState().myMilestones)
  expect(Object.fromEntries(milestones.map(([kind, entry]) => [kind, entry.value]))).toEqual(stored)
  expect(getRoute().routeName).toBe(shown ? 'MilestoneCelebration' : 'Home')
  expect(shown ? screen.queryByText(shown) : screen.queryByRole('header')).toEqual(
    shown ? expect.anything() : null,
  )
})

test('the first views are celebrated once the profile knows of them', async () => {
  const me = (image_views_all_time: number) => {
    const user = currentUser({ max: 1, remaining: 1 })
    return { ...user, attributes: { ...user.attributes, image_views_all_time } }
  }
  let views = 0
  const app = startApp({ token: 'a', answer: () => ({ data: me(views) }) })
  app.dispatch({ type: REHYDRATE, payload: {} })
  app.dispatch({ type: ME_LOADED, payload: me(0) })
  app.dispatch(navigate('MilestoneCelebration', { live_views: true }))
  views = 12
  render(
    <Provider store={app}>
      <MilestoneScreen route={getActiveRoute(app.getState().nav)} />
    </Provider>,
  )
  expect(screen.queryByRole('header')).toBeNull()
  await app.settle()
  expect(screen.getByRole('header')).toHaveTextContent('12')
})

test('"Upload more" leads to the notice about the limit when none is left today', async () => {
  const me = currentUser({ max: 1, remaining: 0 })
  const app = startApp({ token: 'a', answer: () => ({ data: me }) })
  app.dispatch({ type: ME_LOADED, payload: me })
  app.dispatch(navigate('MilestoneCelebration', { id: '10000' }))
  render(
    <Provider store={app}>
      <MilestoneUpload />
    </Provider>,
  )
  fireEvent.press(screen.getByText('Upload more'))
  await act(() => app.settle())
  expect(getActiveRoute(app.getState().nav).routeName).toBe('Me')
  expect(isToggleOpen(app.getState(), 'upload')).toBe(false)
})
