import { scheduleRender } from '../../app/media/grid/frameScheduler'

let made: string[]
let frames: FrameRequestCallback[]

beforeEach(() => {
  jest.useFakeTimers()
  made = []
  frames = []
  globalThis.requestAnimationFrame = (draw) => frames.push(draw)
})
afterEach(() => jest.useRealTimers())

/** Lets a frame of so many milliseconds pass, and gives what was made after it. */
function frame(length = 2) {
  for (const draw of frames.splice(0)) draw(performance.now() - length)
  jest.runOnlyPendingTimers()
  return made.splice(0)
}

const ask = (name: string, length: number, then?: () => void) =>
  scheduleRender(() => {
    made.push(name)
    jest.advanceTimersByTime(length)
    then?.()
  })

test('changes keep their order, with their own parts first, as many after a frame as there is time for', () => {
  ask('card', 9, () => {
    ask('author', 3)
    ask('controls', 3)
  })
  const takeBack = ask('card that has left', 9)
  ask('show', 9)
  takeBack()
  expect([frame(), frame(), frame(), frame()]).toEqual([
    ['card'],
    ['author', 'controls'],
    ['show'],
    [],
  ])
})

test('a change lets long frames pass, but not for ever', () => {
  ask('card', 9)
  expect([frame(12), frame(12), frame(12)]).toEqual([[], [], ['card']])
})
