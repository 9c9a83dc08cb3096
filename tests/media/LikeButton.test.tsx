import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Burst } from '../../app/media/cards/Burst'
import { LikeButton } from '../../app/media/cards/LikeButton'

const isBursting = () => screen.UNSAFE_queryAllByType(Burst).length > 0
const show = (liked: boolean) => screen.rerender(<LikeButton liked={liked} onPress={() => {}} />)

test.each([
  { name: 'when it has flown', wait: 1000 },
  { name: 'when its card shows another medium at once', wait: 0 },
])('a like bursts once: $name', ({ wait }) => {
  jest.useFakeTimers()
  render(<LikeButton liked={false} onPress={() => {}} />)
  fireEvent.press(screen.getByRole('button'))
  show(true)
  expect(isBursting()).toBe(true)

  act(() => jest.advanceTimersByTime(wait))
  show(false)
  // The next medium in this card was liked long ago.
  show(true)
  expect(isBursting()).toBe(false)
})
