import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { type AppStateStatus, AppState as System } from 'react-native'
import { Provider } from 'react-redux'
import { CONNECTION_CHANGE } from '../../app/core/actions'
import { configStream, remoteConfigDefaults } from '../../app/core/config'
import { FocusContext } from '../../app/core/navigation/focus'
import { LargeMedia } from '../../app/media/page/LargeMedia'
import type { MediaRecord } from '../../app/state/media/mediaRecord'
import { startApp } from '../app'

const mockPlayer = { state: 'none', tell: (_: object) => {} }
jest.mock('expo-video', () => ({
  VideoView: 'VideoView',
  useVideoPlayer: () => ({
    play: () => Object.assign(mockPlayer, { state: 'playing' }),
    pause: () => Object.assign(mockPlayer, { state: 'paused' }),
    addListener: (_: string, tell: typeof mockPlayer.tell) => {
      mockPlayer.tell = tell
      return { remove() {} }
    },
  }),
}))

const clip: MediaRecord = {
  title: 'Waves',
  width: 40,
  height: 30,
  pending: false,
  liked: false,
  user: null,
  tags: [],
  status: 'approved',
  meta: {},
  video: { src: 'https://media.test/clip.mp4' },
}

function Page({ isLandscape }: { isLandscape: boolean }) {
  const [isPaused, onPause] = useState(false)
  return (
    <LargeMedia
      media={clip}
      clip={{ isPaused, onPause }}
      isLandscape={isLandscape}
      isZoomed={false}
      onZoomSet={() => {}}
      onZoomReset={() => {}}
    />
  )
}
const app = startApp()
const draw = (isLandscape: boolean, isCovered: boolean) => (
  <Provider store={app}>
    <FocusContext value={!isCovered}>
      <Page isLandscape={isLandscape} />
    </FocusContext>
  </Provider>
)

beforeEach(() => {
  System.currentState = 'active'
  mockPlayer.state = 'none'
})

test.each([
  { isLandscape: false, playback: 'true', state: 'playing' },
  { isLandscape: false, playback: 'false', state: 'none' },
  { isLandscape: true, playback: 'false', state: 'playing' },
])('a clip is $state, playback $playback, landscape $isLandscape', (row) => {
  configStream.next({ ...remoteConfigDefaults, base_feature_video_playback: row.playback })
  render(draw(row.isLandscape, false))
  expect(mockPlayer.state).toBe(row.state)
})

test('a clip rests while another screen covers it, and as long as the user wants', () => {
  configStream.next(remoteConfigDefaults)
  render(draw(false, false))
  screen.rerender(draw(false, true))
  expect(mockPlayer.state).toBe('paused')
  screen.rerender(draw(false, false))
  expect(mockPlayer.state).toBe('playing')

  fireEvent.press(screen.getByRole('button', { name: 'Waves' }))
  screen.rerender(draw(false, true))
  screen.rerender(draw(false, false))
  expect(mockPlayer.state).toBe('paused')
})

test('a clip goes on when people come back from another app, which has made the phone pause it', () => {
  const listeners: ((state: AppStateStatus) => void)[] = []
  jest.spyOn(System, 'addEventListener').mockImplementation((_, listener) => {
    listeners.push(listener as (state: AppStateStatus) => void)
    return { remove() {} } as never
  })
  const turn = (state: AppStateStatus) =>
    act(() => {
      System.currentState = state
      for (const listener of listeners) listener(state)
    })
  configStream.next(remoteConfigDefaults)
  render(draw(false, false))
  turn('background')
  mockPlayer.state = 'paused'
  turn('active')
  expect(mockPlayer.state).toBe('playing')
})

test('a clip that cannot be had says so, until a lost connection returns', () => {
  const connect = (payload: boolean) =>
    act(() => void app.dispatch({ type: CONNECTION_CHANGE, payload }))
  configStream.next(remoteConfigDefaults)
  render(draw(false, false))
  act(() => mockPlayer.tell({ status: 'error' }))
  expect(screen.getByRole('alert')).toHaveTextContent(/went wrong/)

  connect(false)
  expect(screen.getByRole('alert')).toBeTruthy()
  connect(true)
  expect(screen.queryByRole('alert')).toBeNull()
  expect(screen.getByRole('button', { name: 'Waves' })).toBeTruthy()
})
