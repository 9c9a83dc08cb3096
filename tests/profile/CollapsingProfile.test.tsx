import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { ScrollView, Text } from 'react-native'
import { State } from 'react-native-gesture-handler'
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils'
import { Provider } from 'react-redux'
import {
  CollapsingProfile,
  type SceneOptions,
  type SceneProps,
} from '../../app/profile/CollapsingProfile'
import { AnimatedScrollView } from '../../app/ui/scrolling/AnimatedScrollView'
import { createTabs } from '../../app/ui/tabs/createTabs'
import { startApp } from '../app'

const refresh = jest.fn()
const HEIGHT = 300

const Profile = createTabs<object, SceneOptions>(
  (tabs) => (
    <CollapsingProfile
      {...tabs}
      isMe
      isLandscape={false}
      block={<Text>Ada Lovelace</Text>}
      name="Ada"
      onRefresh={refresh}
    />
  ),
  ['Photos', 'Films'].map((title) => ({
    key: title,
    title,
    scene: ({ header, setScrollRef, onScroll }: SceneProps) => (
      <AnimatedScrollView ref={setScrollRef} onScroll={onScroll}>
        {header}
        <Text>{`No ${title}`}</Text>
      </AnimatedScrollView>
    ),
  })),
)

async function open() {
  const app = startApp()
  const scrollTo = jest.mocked(ScrollView.prototype.scrollTo)
  refresh.mockClear()
  render(
    <Provider store={app}>
      <Profile />
    </Provider>,
  )
  await app.settle()
  fireEvent(screen.getByText('Ada Lovelace'), 'layout', {
    nativeEvent: { layout: { height: HEIGHT } },
  })
  scrollTo.mockClear()
  return {
    settle: () => app.settle(10_000),
    scroll: (title: string, y: number) =>
      act(() => {
        fireEvent.scroll(screen.getByText(`No ${title}`, { includeHiddenElements: true }), {
          nativeEvent: { contentOffset: { x: 0, y } },
        })
      }),
    drag: (translationY: number, velocityY: number) =>
      act(() =>
        fireGestureHandler(getByGestureTestId('handle'), [
          { state: State.BEGAN },
          { state: State.ACTIVE, translationY: Math.sign(translationY) },
          { state: State.ACTIVE, translationY },
          { state: State.END, translationY, velocityY },
        ]),
      ),
    /** The position to which the header has last scrolled a list. */
    getPlace() {
      const place = scrollTo.mock.lastCall?.[0]
      return typeof place === 'object' ? Math.round(place.y ?? Number.NaN) : place
    },
  }
}

test.each([
  { how: 'up', from: 0, by: -80, to: 80 },
  { how: 'up, and let go on its way', from: 0, by: -80, velocity: -1000, to: 575 },
  { how: 'down, far from the top', from: 400, by: 120, to: 280 },
  { how: 'down a little at the top', from: 0, by: 90, to: 0 },
  { how: 'down at the top', from: 0, by: 120, to: 0, refreshes: 1 },
])('a header that is dragged $how takes the list along', async (drag) => {
  const { velocity = 0, refreshes = 0 } = drag
  const header = await open()
  header.scroll('Photos', drag.from)
  header.drag(drag.by, velocity)
  await header.settle()
  expect(header.getPlace()).toBe(drag.to)
  expect(refresh).toHaveBeenCalledTimes(refreshes)
})

test.each([
  { state: 'half gone', photos: 120, films: 120 },
  { state: 'gone', photos: 2000, films: HEIGHT },
])('a header that is $state stays so when the tab changes', async ({ photos, films }) => {
  const header = await open()
  header.scroll('Photos', photos)
  // A list out of sight may still glide.
  header.scroll('Films', 7)
  fireEvent.press(screen.getByRole('tab', { name: 'Films' }))
  await header.settle()
  expect(header.getPlace()).toBe(films)
})
