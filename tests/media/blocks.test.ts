import { createPlacer, getBetween, getInView } from '../../app/media/grid/blocks'

const options = { columns: 2, blockHeight: 100, getHeight: (height: number) => height }

test('the next entry goes to the shortest column, and a list that grows keeps its blocks', () => {
  const place = createPlacer<number>()
  const heights = [60, 200, 50, 10, 90, 30]
  const blocks = place(options, heights)
  expect(blocks.flatMap(({ places }) => places.map(({ column, top }) => [column, top]))).toEqual([
    [0, 0],
    [1, 0],
    [0, 60],
    [0, 110],
    [0, 120],
    [1, 200],
  ])
  expect(blocks.map(({ top, bottom }) => [top, bottom])).toEqual([
    [0, 200],
    [60, 230],
  ])

  const grown = place(options, [...heights, 70, 80])
  expect(grown[0]).toBe(blocks[0])
  expect(grown).toEqual(createPlacer<number>()(options, [...heights, 70, 80]))
  expect(place({ ...options, columns: 1 }, heights).at(-1)?.ends).toEqual([440])
})

test.each([
  { from: 0, to: 250, shown: ['a', 'b', 'c'] },
  { from: 80, to: 220, shown: ['b'] },
  { from: 500, to: 600, shown: [] },
])('between $from and $to those count of which a quarter shows', ({ from, to, shown }) => {
  const place = createPlacer<string>()
  const blocks = place({ columns: 1, blockHeight: 100, getHeight: () => 100 }, ['a', 'b', 'c', 'd'])
  expect(getInView(blocks, from, to)).toEqual(shown)
})

test('all blocks between two heights are found, also where one column has run ahead', () => {
  const heights = Array.from({ length: 200 }, (_, i) => (i % 20 ? 40 + (i % 7) * 20 : 900))
  const blocks = createPlacer<number>()(options, heights)
  for (let from = -300; from < 16_000; from += 130) {
    const reaching = blocks.filter(({ top, bottom }) => bottom > from && top < from + 250)
    expect(getBetween(blocks, from, from + 250)).toEqual(reaching)
  }
})
