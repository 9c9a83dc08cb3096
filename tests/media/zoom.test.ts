import * as zooming from '../../app/media/zoom/zoom'

const { atRest, scaleAt, settle } = zooming

test('what lies under the fingers stays there', () => {
  const zoom = scaleAt({ scale: 2, x: 30, y: -10 }, 3, { x: 50, y: 20 })
  expect(zoom).toEqual({ scale: 3, x: 20, y: -25 })
})

// A photo at the top of the page: its middle is 200 above that of the window.
const room = {
  photo: { width: 400, height: 300 },
  window: { width: 400, height: 800 },
  middle: { x: 0, y: 200 },
  maximum: 5,
}

test.each<[string, zooming.Zoom, zooming.Zoom]>([
  ['goes back to its place when it is hardly larger', { scale: 1.005, x: 9, y: 9 }, atRest],
  ['goes back when it was pinched', { scale: 0.8, x: 0, y: 0 }, atRest],
  ['is in the middle as long as it is lower', { scale: 2, x: 0, y: 0 }, { scale: 2, x: 0, y: 200 }],
  ['leaves no edge open', { scale: 4, x: 900, y: -900 }, { scale: 4, x: 600, y: 0 }],
  ['stays where it covers all', { scale: 4, x: -70, y: 150 }, { scale: 4, x: -70, y: 150 }],
  ['grows no further than it may', { scale: 10, x: 0, y: 200 }, { scale: 5, x: 0, y: 200 }],
])('a photo %s', (_, zoom, place) => {
  expect(settle(zoom, room)).toEqual(place)
})

test('a phone can count on the thread of its gestures, which knows only worklets', () => {
  const functions = Object.values(zooming).filter((part) => typeof part === 'function')
  expect(functions.filter((part) => !('__workletHash' in part))).toEqual([])
})
