import { act, render } from '@testing-library/react-native'
import { useState } from 'react'
import { Gesture, State } from 'react-native-gesture-handler'
import { fireGestureHandler } from 'react-native-gesture-handler/jest-utils'
import { ZoomablePhoto } from '../../app/media/zoom/ZoomablePhoto'

const size = { width: 400, height: 300 }

function Owner({ onChange }: { onChange: (isZoomed: boolean) => void }) {
  const [isZoomed, setIsZoomed] = useState(false)
  const report = (next: boolean) => {
    setIsZoomed(next)
    onChange(next)
  }
  return (
    <ZoomablePhoto
      uri="l"
      size={size}
      isZoomed={isZoomed}
      onZoomSet={() => report(true)}
      onZoomReset={() => report(false)}
    />
  )
}

test('a phone reports when a photo is zoomed, and when it is back in its place', async () => {
  jest.useFakeTimers()
  jest.spyOn(console, 'warn').mockImplementation() // Tests measure no views.
  const gestures = { pinch: jest.spyOn(Gesture, 'Pinch'), doubleTap: jest.spyOn(Gesture, 'Tap') }
  const handleChange = jest.fn()
  render(<Owner onChange={handleChange} />)

  const fire = async (name: keyof typeof gestures, scale = 1, time = 1000) => {
    const event = { scale: 1, focalX: 0, focalY: 0, x: 0, y: 0 }
    await act(async () => {
      fireGestureHandler(gestures[name].mock.results.at(-1)?.value, [
        { ...event, state: State.BEGAN },
        { ...event, state: State.ACTIVE },
        { ...event, scale },
        { ...event, scale, state: State.END },
      ])
      await jest.advanceTimersByTimeAsync(time)
    })
    return handleChange.mock.calls.splice(0).flat()
  }
  expect(await fire('pinch', 2)).toEqual([true])
  expect(await fire('pinch', 0.4)).toEqual([false])
  expect(await fire('doubleTap')).toEqual([true])
  // It is still on its way back when it is pinched again.
  expect(await fire('doubleTap', 1, 50)).toEqual([false])
  expect(await fire('pinch', 2)).toEqual([true])
})
