import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Image } from 'expo-image'
import { type ReactElement, useState } from 'react'
import { ScrollView, Text } from 'react-native'
import { Provider } from 'react-redux'
import { MEDIA_LOADED, storeDimensions } from '../../app/core/actions'
import { FocusContext } from '../../app/core/navigation/focus'
import { StillPicture } from '../../app/media/cards/MediumPicture'
import { MasonryPagedGrid } from '../../app/media/grid/MasonryPagedGrid'
import { SmallMediaCalcGrid, SmallMediaGrid } from '../../app/media/grid/smallGrids'
import { toMediaRecord } from '../../app/state/media/mediaRecord'
import { Picture } from '../../app/ui/Picture'
import type { Scroller } from '../../app/ui/scrolling/scroller'
import { type Collapser, useCollapser } from '../../app/ui/scrolling/useCollapser'
import { startApp } from '../app'
import { medium } from '../state/samples'

const paging = { status: 'complete', onRetry: () => {} } as const

/** The app holds the featured medium "7". */
async function draw(grid: ReactElement) {
  const app = startApp({ answer: 404 })
  app.dispatch(storeDimensions({ width: 390, height: 844 }))
  app.dispatch({ type: MEDIA_LOADED, payload: medium('7', { title: 'Fog', starred: true }) })
  render(<Provider store={app}>{grid}</Provider>)
  await app.settle()
  return app
}

test.each([
  { name: 'squares', Grid: SmallMediaGrid, displayStatus: true },
  { name: 'rows', Grid: SmallMediaCalcGrid, displayStatus: true },
  { name: 'rows', Grid: SmallMediaCalcGrid, displayStatus: false },
])('$name mark a featured medium: $displayStatus', async ({ Grid, displayStatus }) => {
  await draw(<Grid {...paging} items={['7']} displayStatus={displayStatus} />)
  expect(screen.getByRole('button', { name: 'Fog' })).toBeTruthy()
  expect(screen.queryAllByLabelText('Featured')).toHaveLength(displayStatus ? 1 : 0)
})

test('tiles follow their records, which may come late and bring another size', async () => {
  const app = await draw(<SmallMediaCalcGrid {...paging} items={['7', '8']} />)
  const getTile = (name: string) => screen.getByRole('button', { name })
  expect(getTile('Fog')).toHaveStyle({ width: 334, height: 250 })

  const turned = medium('7', { title: 'Fog', width: 30, height: 60 })
  act(() => void app.dispatch({ type: MEDIA_LOADED, payload: turned }))
  expect(getTile('Fog')).toHaveStyle({ width: 125, height: 250 })

  const late = medium('8', { title: 'Sea', width: 30, height: 60 })
  act(() => void app.dispatch({ type: MEDIA_LOADED, payload: late }))
  expect(getTile('Sea')).toHaveStyle({ width: 125, height: 250 })
})

test('a lost picture is fetched again for a while, unless its view shows another one by then', () => {
  jest.useFakeTimers()
  const reload = jest.spyOn(Image.prototype, 'reloadAsync').mockResolvedValue()
  const { rerender } = render(<Picture uri="https://pictures.test/7" label="Fog" />)
  const lose = () => fireEvent(screen.getByLabelText('Fog'), 'error', { nativeEvent: {} })
  const wait = () => act(() => void jest.advanceTimersByTime(60_000))
  for (let i = 0; i < 7; i++) {
    lose()
    wait()
  }
  expect(reload).toHaveBeenCalledTimes(5)

  rerender(<Picture uri="https://pictures.test/8" label="Fog" />)
  lose()
  rerender(<Picture uri="https://pictures.test/9" label="Fog" />)
  wait()
  expect(reload).toHaveBeenCalledTimes(5)
  lose()
  wait()
  expect(reload).toHaveBeenCalledTimes(6)
})

test('a covered picture is fetched in another size only when its screen shows again', () => {
  const image = { fixed_width_medium: 'https://pictures.test/7' }
  const media = { ...toMediaRecord(medium('7', { title: 'Fog' })), image }
  const drawIn = (width: number, isFocused: boolean) => (
    <FocusContext value={isFocused}>
      <StillPicture media={media} width={width} height={200} />
    </FocusContext>
  )
  const getAddress = () => screen.getByLabelText('Fog').props['source'][0].uri
  const { rerender } = render(drawIn(100, true))
  const first = getAddress()
  rerender(drawIn(300, false))
  expect(getAddress()).toBe(first)
  rerender(drawIn(300, true))
  expect(getAddress()).not.toBe(first)
})

test.each([
  { name: 'squares', Grid: SmallMediaGrid, items: ['7'] },
  { name: 'rows', Grid: SmallMediaCalcGrid, items: ['7'] },
  { name: 'masonry', Grid: MasonryPagedGrid, items: ['7'] },
  { name: 'an empty grid', Grid: SmallMediaGrid, items: [] },
])('a screen can scroll $name', async ({ Grid, items }) => {
  const setScrollRef = jest.fn<void, [Scroller | null]>()
  await draw(<Grid {...paging} items={items} setScrollRef={setScrollRef} />)
  const scrollTo = jest.mocked(ScrollView.prototype.scrollTo).mockClear()
  setScrollRef.mock.lastCall?.[0]?.scrollTo({ y: 120, animated: false })
  expect(scrollTo).toHaveBeenCalledWith(expect.objectContaining({ y: 120, animated: false }))
})

function Heading() {
  const [isOpen, setIsOpen] = useState(false)
  return <Text onPress={() => setIsOpen(true)}>{isOpen ? 'All about the sea' : 'More'}</Text>
}
function Submissions() {
  const [items, setItems] = useState<readonly string[]>([])
  const empty = <Text onPress={() => setItems(['7'])}>Nothing</Text>
  return <MasonryPagedGrid {...paging} items={items} header={<Heading />} empty={empty} />
}

test('a header keeps its state when the first media come', async () => {
  await draw(<Submissions />)
  fireEvent.press(screen.getByText('More'))
  fireEvent.press(screen.getByText('Nothing'))
  expect(screen.getByRole('button', { name: 'Fog' })).toBeTruthy()
  expect(screen.getByText('All about the sea')).toBeTruthy()
})

let collapser: Collapser | undefined
function Feed() {
  collapser = useCollapser(100)
  return (
    <SmallMediaGrid
      {...paging}
      items={[]}
      empty={<Text>Nothing</Text>}
      onScroll={collapser.onScroll}
    />
  )
}

test('a header makes room for an empty grid too', async () => {
  await draw(<Feed />)
  const sizes = { contentSize: { height: 900 }, layoutMeasurement: { height: 800 } }
  fireEvent.scroll(screen.getByText('Nothing'), {
    nativeEvent: { contentOffset: { y: 60 }, ...sizes },
  })
  expect(collapser?.clampedScroll.get()).toBe(60)
})
