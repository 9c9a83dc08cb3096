import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { AnimatedScrollView } from '../../app/ui/scrolling/AnimatedScrollView'
import { type CollapserProps, createCollapser } from '../../app/ui/scrolling/createCollapser'

let getHidden: () => number = () => Number.NaN
let showBar = () => {}
let drawn = 0

const Screen = createCollapser<object>(({ clampedScroll, onScroll, show }: CollapserProps) => {
  showBar = show
  getHidden = () => Math.round(clampedScroll.get())
  drawn += 1
  return (
    <AnimatedScrollView testID="list" onScroll={onScroll}>
      <Text>Photos</Text>
    </AnimatedScrollView>
  )
}, 100)

function open() {
  jest.useFakeTimers()
  render(<Screen />)
  const list = screen.getByTestId('list')
  const report = (event: string, y: number) => {
    const contentSize = { height: 5000, width: 390 }
    const layoutMeasurement = { height: 800, width: 390 }
    const nativeEvent = { contentOffset: { x: 0, y }, contentSize, layoutMeasurement }
    act(() => void fireEvent(list, event, { nativeEvent }))
  }
  const wait = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)))
  return { report, wait }
}

test.each([
  { way: 'a little from the top', to: [60], hidden: 60, rests: 0 },
  { way: 'far down', to: [500], hidden: 100, rests: 100 },
  { way: 'down, then up a little', to: [500, 470], hidden: 70, rests: 100 },
  { way: 'down, then up some more', to: [500, 430], hidden: 30, rests: 0 },
  { way: 'beyond the top', to: [-80, 0], hidden: 0, rests: 0 },
  { way: 'beyond the end, and springing back', to: [4300, 4200], hidden: 100, rests: 100 },
])(
  'scrolled $way, the bar is $hidden % gone and rests at $rests',
  async ({ to, hidden, rests }) => {
    const { report, wait } = open()
    const before = drawn
    for (const y of to) report('scroll', y)
    expect(getHidden()).toBe(hidden)

    report('scrollEndDrag', to.at(-1) ?? 0)
    await wait(200)
    expect(getHidden()).toBe(hidden)
    await wait(1000)
    expect(getHidden()).toBe(rests)
    expect(drawn).toBe(before)
  },
)

test('the bar comes back when its screen asks for it, though the last list still glides', async () => {
  const { report, wait } = open()
  report('scroll', 500)
  expect(getHidden()).toBe(100)
  act(showBar)
  report('scroll', 490)
  report('momentumScrollEnd', 490)
  await wait(1000)
  expect(getHidden()).toBe(0)
})

test('while the list glides, the bar waits', async () => {
  const { report, wait } = open()
  report('scroll', 60)
  report('scrollEndDrag', 60)
  report('momentumScrollBegin', 60)
  await wait(1000)
  expect(getHidden()).toBe(60)
  report('momentumScrollEnd', 60)
  await wait(1000)
  expect(getHidden()).toBe(0)
})
