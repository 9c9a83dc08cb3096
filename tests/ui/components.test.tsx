import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { Provider } from 'react-redux'
import { BehaviorSubject } from 'rxjs'
import { navigate } from '../../app/core/actions'
import { reloadPage } from '../../app/platform/reload'
import { ScreenBoundary } from '../../app/shell/navigation/ScreenBoundary'
import { CodeSpinner } from '../../app/ui/CodeSpinner'
import { lazyComponent } from '../../app/ui/lazyComponent'
import { OverlayBoundary } from '../../app/ui/OverlayBoundary'
import { ProgressBar } from '../../app/ui/ProgressBar'
import { startApp } from '../app'

jest.mock('../../app/platform/reload', () => ({ reloadPage: jest.fn() }))

const Card = () => <Text>Here it is</Text>

test('a lazy component comes when it is drawn, and again after its code did not arrive', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  const load = jest.fn().mockRejectedValueOnce(new Error('no connection'))
  load.mockResolvedValue({ Card })
  const waiting = <Text>On its way</Text>
  const LentCard = lazyComponent<{ Card: typeof Card }, 'Card'>(load, 'Card', waiting)
  expect(load).not.toHaveBeenCalled()

  render(
    <Provider store={startApp()}>
      <ScreenBoundary>
        <LentCard />
      </ScreenBoundary>
    </Provider>,
  )
  expect(screen.getByText('On its way')).toBeTruthy()
  fireEvent.press(await screen.findByText('Try again'))
  expect(await screen.findByText('Here it is')).toBeTruthy()
})

test.each([
  { when: 'someone opens another screen', next: [navigate('Explore')], wait: 0, alerts: 0 },
  { when: 'its code doesn’t come', next: [], wait: 30_000, alerts: 1 },
])('a sheet is on its way until $when', async ({ next, wait, alerts }) => {
  jest.spyOn(console, 'error').mockImplementation()
  const Sheet = lazyComponent(() => new Promise<{ Card: typeof Card }>(() => {}), 'Card')
  const app = startApp()
  const onClose = jest.fn()
  render(
    <Provider store={app}>
      <OverlayBoundary onClose={onClose}>
        <Sheet />
      </OverlayBoundary>
    </Provider>,
  )
  await app.settle()
  expect(screen.getAllByLabelText('Loading…')).toBeTruthy()
  expect(onClose).not.toHaveBeenCalled()

  for (const action of next) act(() => void app.dispatch(action))
  await app.settle(wait)
  expect(onClose).toHaveBeenCalledTimes(1)
  expect(app.getState().alerts.global).toHaveLength(alerts)
})

test.each([
  { code: 'late', load: () => new Promise<never>(() => {}), reloads: 0 },
  { code: 'missing', load: () => Promise.reject(new Error('not found')), reloads: 2 },
])(
  '$code code, asked for twice by a screen and a sheet, reloads the page $reloads times',
  async ({ load, reloads }) => {
    jest.spyOn(console, 'error').mockImplementation()
    const LazyCard = lazyComponent<{ Card: typeof Card }, 'Card'>(load, 'Card', <CodeSpinner />)
    const app = startApp()
    const draw = (attempt: number) => (
      <Provider store={app}>
        <ScreenBoundary>
          <LazyCard />
        </ScreenBoundary>
        <OverlayBoundary key={attempt} onClose={() => {}}>
          <LazyCard />
        </OverlayBoundary>
      </Provider>
    )
    const { rerender } = render(draw(1))
    await app.settle(30_000)
    fireEvent.press(screen.getByText('Try again'))
    rerender(draw(2))
    await app.settle(30_000)
    expect(reloadPage).toHaveBeenCalledTimes(reloads)
  },
)

test.each([
  { value: 0, label: 'Starting download…' },
  { value: 1.5, label: '1% downloaded' },
  { value: 42.7, label: '42% downloaded' },
  { value: 100, label: 'Saved' },
])('a transfer at $value per cent says "$label"', ({ value, label }) => {
  const progress = new BehaviorSubject(5)
  render(<ProgressBar progress={progress} showSpinner={false} />)
  act(() => progress.next(value))
  expect(screen.getByText(label)).toBeTruthy()
})
