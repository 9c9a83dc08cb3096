import { layChanges } from '../../app/state/layChanges'

const kept = { a: 1 }

test.each([
  ['nothing', { saved: { x: 1 }, before: kept, now: kept }, { x: 1 }],
  ['a single value', { saved: { x: 1, y: 1 }, before: { x: 1 }, now: { x: 2 } }, { x: 2, y: 1 }],
  ['a new part', { saved: { x: 1 }, before: {}, now: { y: 2 } }, { x: 1, y: 2 }],
  ['a part that is gone', { saved: { x: 1, y: 1 }, before: { x: 1 }, now: {} }, { y: 1 }],
  [
    'a list, as a whole',
    { saved: { list: [1, 2] }, before: { list: [1] }, now: { list: [1, 3] } },
    { list: [1, 3] },
  ],
  [
    'a record, as a whole',
    { saved: { a: { x: 1, y: 1 } }, before: { a: { x: 0 } }, now: { a: { x: 2 } } },
    { a: { x: 2 } },
  ],
  [
    'a record in its group',
    { saved: { g: { a: 1, b: 1 } }, before: { g: { a: 1 } }, now: { g: { a: 2, c: 2 } }, depth: 2 },
    { g: { a: 2, b: 1, c: 2 } },
  ],
  [
    'a group that the copy lacks',
    { saved: {}, before: { g: { a: 1 } }, now: { g: { a: 1, b: 2 } }, depth: 2 },
    { g: { a: 1, b: 2 } },
  ],
  ['the slice itself', { saved: { x: 1 }, before: null, now: { y: 2 }, depth: 0 }, { y: 2 }],
  [
    'any text as a key',
    { saved: {}, before: {}, now: { constructor: true } },
    { constructor: true },
  ],
])('of what is saved only what has changed is replaced: %s', (_, change, result) => {
  const { saved, before, now, depth = 1 } = { depth: undefined, ...change }
  expect(layChanges(saved, before, now, depth)).toEqual(result)
})
