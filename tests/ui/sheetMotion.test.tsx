import { act, renderHook } from '@testing-library/react-native'
import type { LayoutChangeEvent } from 'react-native'
import { useSheetMotion } from '../../app/ui/modals/useSheetMotion'

// On a phone, what React's side sets changes later, on the thread that moves things.
jest.mock('react-native-worklets', () => ({
  scheduleOnUI: queueMicrotask,
  scheduleOnRN: (job: () => void) => job(),
}))
jest.mock('react-native-reanimated', () => ({
  ...jest.requireActual('react-native-reanimated'),
  useSharedValue(now: unknown) {
    const [shared] = jest.requireActual('react').useState({
      get value() {
        return now
      },
      set value(next) {
        queueMicrotask(() => {
          now = next
        })
      },
    })
    return shared
  },
  useAnimatedStyle: () => ({}),
  withSpring: (end: number) => end,
  withTiming(end: number, _: object, onEnd: (hasArrived: boolean) => void) {
    onEnd(true)
    return end
  },
}))

test('a sheet leaves when its owner closes it', async () => {
  const onClosed = jest.fn()
  const { result, rerender } = renderHook(useSheetMotion, {
    initialProps: { isOpen: true, onClosed },
  })
  const layout = { nativeEvent: { layout: { y: 300, height: 800 } } } as LayoutChangeEvent
  await act(async () => {
    result.current.measureLayer(layout)
    result.current.measureSheet(layout)
  })
  expect(onClosed).not.toHaveBeenCalled()

  await act(async () => rerender({ isOpen: false, onClosed }))
  expect(onClosed).toHaveBeenCalledTimes(1)
})
