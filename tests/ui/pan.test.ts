import { measurePan } from '../../app/ui/sliding/pan.web'

/** `moves` tell where the finger is after so many milliseconds. It leaves at `end`, from where it was last. */
test.each([
  { finger: 'goes on', moves: { 0: 0, 20: 20, 40: 40 }, end: 50, velocity: 800 },
  { finger: 'is seldom heard of', moves: { 0: 0, 100: 60, 200: 120 }, end: 220, velocity: 500 },
  { finger: 'rests first', moves: { 0: 0, 20: 20, 40: 40 }, end: 200, velocity: 0 },
])('a finger that $finger leaves with $velocity points a second', ({ moves, end, velocity }) => {
  const [begin, ...trail] = Object.entries(moves).map(([time, y]) => ({ x: 0, y, time: +time }))
  const last = trail.at(-1)
  if (!begin || !last) throw new Error('No moves')
  const pan = measurePan(begin, trail, { ...last, time: end })
  expect(pan.velocityY).toBe(velocity)
})
