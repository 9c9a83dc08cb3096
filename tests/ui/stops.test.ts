import { claimFinger, getStops, release } from '../../app/ui/modals/stops'

const room = { y: 40, height: 800 }
const sheets = {
  plain: getStops({ y: 500, height: 800 }, {}),
  fixed: getStops({ y: 500, height: 800 }, { swipeToClose: false }),
  // It rests at 280, and is out of sight at 760.
  expandable: getStops(room, { isExpandable: true }),
}

test('a sheet that should rest below a small window stays in sight', () => {
  const { rest, hidden } = getStops(room, { isExpandable: true, initialPosition: 900 })
  expect(hidden - rest).toBe(160)
})

test.each([
  ['plain', { x: 0, y: 10 }, { offset: 0 }, 'undecided'],
  ['plain', { x: 0, y: 20 }, { offset: 0 }, 'sheet'],
  ['plain', { x: 30, y: 20 }, { offset: 0 }, 'content'],
  ['plain', { x: 0, y: -20 }, { offset: 0 }, 'content'],
  ['fixed', { x: 0, y: 20 }, { offset: 0 }, 'content'],
  ['expandable', { x: 0, y: -10 }, { offset: 280, scrolled: 0 }, 'sheet'],
  ['expandable', { x: 0, y: -10 }, { offset: 0, scrolled: 0 }, 'content'],
  ['expandable', { x: 0, y: 10 }, { offset: 0, scrolled: 0 }, 'sheet'],
  ['expandable', { x: 0, y: 10 }, { offset: 0, scrolled: 50 }, 'content'],
] as const)('on the %s sheet a move by %j at %j goes to: %s', (sheet, move, place, claim) => {
  expect(claimFinger(move, place, sheets[sheet])).toBe(claim)
})

test.each([
  ['plain', 80, 0, 'rest'],
  ['plain', 120, 0, 'hidden'],
  ['plain', 30, 600, 'hidden'],
  ['plain', 200, -600, 'rest'],
  ['fixed', 0, 2000, 'rest'],
  ['expandable', 200, 0, 'rest'],
  ['expandable', 200, -600, 'top'],
  ['expandable', 20, 800, 'rest'],
  ['expandable', 300, 800, 'hidden'],
] as const)('the %s sheet let go at %i with speed %i goes to: %s', (sheet, place, speed, stop) => {
  expect(release(place, speed, sheets[sheet]).stop).toBe(stop)
})
