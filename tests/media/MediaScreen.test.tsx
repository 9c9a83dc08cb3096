import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import {
  type Action,
  MY_MEDIA_DELETED,
  navigate,
  REHYDRATE,
  storeDimensions,
  storeOrientation,
} from '../../app/core/actions'
import { Clip } from '../../app/media/Clip'
import MediaScreen from '../../app/media/page/MediaScreen'
import { ZoomablePhoto } from '../../app/media/zoom/ZoomablePhoto'
import { askBackListeners } from '../../app/platform/backListeners'
import { MovingView } from '../../app/ui/scrolling/MovingView'
import { type Answer, startApp } from '../app'
import { OpenScreens } from '../OpenScreens'
import { medium, page } from '../state/samples'

const mockMotion = { isReduced: false }
jest.mock('../../app/ui/useReducedMotion', () => ({
  useReducedMotion: () => mockMotion.isReduced,
}))

async function open(id: string, answer: (request: string) => Answer) {
  const app = startApp({ answer })
  const go = async (...actions: readonly Action[]) => {
    for (const action of actions) await act(async () => void app.dispatch(action))
    await app.settle()
  }
  await go({ type: REHYDRATE, payload: {} }, storeDimensions({ width: 390, height: 844 }))
  await go(navigate('Home'))
  render(
    <Provider store={app}>
      <OpenScreens name="Media" Screen={MediaScreen} />
    </Provider>,
  )
  await go(navigate('Media', { id }))
  const press = async (name: string) => {
    fireEvent.press(screen.getByRole('button', { name }))
    await go()
  }
  return { ...app, go, press }
}

const named = (id: string) => medium(id, { title: `Photo ${id}` })
const clip = (id: string) => {
  const { attributes, ...record } = named(id)
  return { ...record, attributes: { ...attributes, video: { src: `${id}.mp4` } } }
}
const isPaused = () => screen.UNSAFE_getAllByType(Clip).at(-1)?.props.paused

test('similar media open over the last one, and each step back shows the one before', async () => {
  const { go, press } = await open('1', (request) => {
    const [, id = '', more] = /media\/(\d)(\/similar)?/.exec(request) ?? []
    if (more) return page([named('1'), named('2'), named('3')])
    return request.includes('details')
      ? { data: { id, type: 'media_details', attributes: {} } }
      : { data: named(id) }
  })
  await press('Photo 2')
  await press('Photo 3')
  const shown = () => screen.getAllByLabelText(/^Photo \d$/)[0]?.props.accessibilityLabel

  const goBack = async () => {
    await act(async () => void askBackListeners())
    await go()
  }
  expect(shown()).toBe('Photo 3')
  for (const photo of ['Photo 2', 'Photo 1']) {
    await goBack()
    expect(shown()).toBe(photo)
  }
  await goBack()
  expect(screen.getByText('On Home')).toBeTruthy()
})

test('whoever stops a clip finds the next one still', async () => {
  const { go, press } = await open('1', (request) => {
    if (request.includes('similar')) return page([clip('2')])
    const id = /media\/(\d)$/.exec(request)?.[1]
    return id ? { data: clip(id) } : 404
  })
  expect(isPaused()).toBe(false)
  await press('Photo 1')
  await press('Photo 2')
  expect(isPaused()).toBe(true)

  await press('Go back')
  await press('Go back')
  await go(navigate('Media', { id: '1' }))
  expect(isPaused()).toBe(false)
})

test('where less motion is asked for, a clip waits for a press', async () => {
  mockMotion.isReduced = true
  const { press } = await open('1', (request) =>
    request.endsWith('media/1') ? { data: clip('1') } : 404,
  )
  mockMotion.isReduced = false
  expect(isPaused()).toBe(true)
  await press('Photo 1')
  expect(isPaused()).toBe(false)
})

test('a medium that cannot be had says so, can be asked for again, and leads back', async () => {
  const answers: Answer[] = [404, 404, 404]
  const { press } = await open('7', () => answers.shift() ?? 404)
  expect(screen.getByRole('alert')).toHaveTextContent(/couldn’t find/)

  answers.push({ data: named('7') })
  await press('Try again')
  expect(screen.getByLabelText('Photo 7')).toBeTruthy()

  await press('Go back')
  expect(screen.getByText('On Home')).toBeTruthy()
})

test.each<[Answer, 'is gone' | 'stays']>([
  [404, 'is gone'],
  [503, 'stays'],
  ['no connection', 'stays'],
])('a medium that is opened again when the service says %s %s', async (later, outcome) => {
  let answer: Answer = { data: named('7') }
  const { go, press } = await open('7', () => answer)
  await press('Go back')
  answer = later
  await go(navigate('Media', { id: '7' }))
  expect(screen.queryAllByLabelText('Photo 7')).toHaveLength(outcome === 'stays' ? 1 : 0)
  expect(screen.queryAllByText(/couldn’t find/)).toHaveLength(outcome === 'stays' ? 0 : 1)
})

test('a page that was covered while its photo was deleted says that it is gone', async () => {
  let isDeleted = false
  const { go, press } = await open('1', (request) => {
    const id = /media\/(\d)$/.exec(request)?.[1]
    return id && !(isDeleted && id === '1') ? { data: named(id) } : 404
  })
  await go(navigate('Media', { id: '2' }))
  isDeleted = true
  await go({ type: MY_MEDIA_DELETED, ids: ['1'] })
  await press('Go back')
  expect(screen.queryByLabelText('Photo 1')).toBeNull()
  expect(screen.getByText(/couldn’t find/)).toBeTruthy()
})

test('turning the phone ends the zoom, and brings the header back', async () => {
  const { go } = await open('1', (request) =>
    request.endsWith('media/1') ? { data: named('1') } : 404,
  )
  const getShift = () => screen.UNSAFE_getByType(MovingView).props.translateY?.get()
  const size = { width: 390, height: 800 }
  const scroll = (event: string, y: number) => {
    const contentSize = { ...size, height: 5000 }
    const nativeEvent = { contentOffset: { x: 0, y }, contentSize, layoutMeasurement: size }
    fireEvent(screen.getByLabelText('Photo 1'), event, { nativeEvent })
  }
  scroll('scrollBeginDrag', 0)
  scroll('scroll', 300)
  await waitFor(() => expect(getShift()).toBeLessThan(0))
  fireEvent(screen.UNSAFE_getByType(ZoomablePhoto), 'zoomSet')
  expect(screen.queryByRole('button', { name: 'Go back' })).toBeNull()

  const turn = (side: string, isLandscape: boolean) =>
    go(storeOrientation({ uiOrientation: side, deviceOrientation: side, isLandscape }))
  await turn('LANDSCAPE-LEFT', true)
  expect(screen.getByRole('button', { name: 'Go back' })).toBeTruthy()
  await turn('PORTRAIT', false)
  await waitFor(() => expect(getShift()).toBeCloseTo(0))
})
