import { act, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { ConfettiAnimation } from '../../app/ui/confetti/useConfetti'

test('confetti falls shortly after its view is shown, once', () => {
  jest.useFakeTimers()
  render(
    <ConfettiAnimation>
      {(overlay) => (
        <>
          <Text>{overlay ? 'Falling' : 'Still'}</Text>
          {overlay}
        </>
      )}
    </ConfettiAnimation>,
  )
  const shownAfter = (ms: number) => {
    act(() => void jest.advanceTimersByTime(ms))
    return screen.queryByText('Falling') !== null
  }
  expect([400, 200, 5_000].map(shownAfter)).toEqual([false, true, false])
})
