import {
  createPacker,
  type RowOptions,
  rowGrid,
  type SizedItem,
} from '../../app/media/grid/packing'

const options: RowOptions = { containerWidth: 366, itemHeight: 250, maxMargin: 12, minMargin: 8 }
const items = (...sizes: [width: number, height: number][]): SizedItem[] =>
  sizes.map(([width, height], i) => ({ id: `${i}`, width, height }))

const portrait: [number, number] = [1000, 1500]
const narrow: [number, number] = [115, 250]

test.each<{ what: string; of: SizedItem[]; with?: Partial<RowOptions>; rows: number[][][] }>([
  { what: 'nothing', of: [], rows: [] },
  {
    what: 'narrower gaps, then smaller tiles; a photo wider than the row has one for itself',
    of: items(portrait, portrait, portrait, [1500, 1000]),
    rows: [
      [
        [117, 175, 0],
        [116, 175, 8],
        [117, 175, 8],
      ],
      [[366, 244, 0]],
    ],
  },
  {
    what: 'narrower gaps that are enough',
    of: items(narrow, narrow, narrow),
    rows: [
      [
        [115, 250, 0],
        [115, 250, 10.5],
        [115, 250, 10.5],
      ],
    ],
  },
  {
    what: 'the tile that is too much in its row',
    of: items([3000, 2000], [2000, 3000], [4000, 3000]),
    rows: [
      [[366, 244, 0]],
      [
        [119, 179, 0],
        [239, 179, 8],
      ],
    ],
  },
  {
    what: 'an open last row',
    of: items(portrait, portrait),
    rows: [
      [
        [167, 250],
        [167, 250],
      ],
    ],
  },
  {
    what: 'a row that is just full, and stays open',
    of: items([177, 250], [177, 250]),
    rows: [
      [
        [177, 250],
        [177, 250],
      ],
    ],
  },
  {
    what: 'gaps that may not shrink',
    of: items(narrow, narrow, narrow),
    with: { minMargin: 12 },
    rows: [
      [
        [114, 248, 0],
        [114, 248, 12],
        [114, 248, 12],
      ],
    ],
  },
  {
    what: 'the usual gaps in place of none, and squares for media without a size',
    of: items([0, 800], [0, 0]),
    with: { maxMargin: 0, minMargin: 0 },
    rows: [
      [
        [180, 180, 0],
        [180, 180, 6],
      ],
    ],
  },
])('rows have $what', ({ of, with: others, rows }) => {
  const packed = rowGrid({ ...options, ...others }, of)
  expect(
    packed.map((row) =>
      row.map(({ width, height, marginLeft }) =>
        marginLeft === undefined ? [width, height] : [width, height, marginLeft],
      ),
    ),
  ).toEqual(rows)
  expect(packed.flat().map(({ id }) => id)).toEqual(of.map(({ id }) => id))
})

test('whole widths fill each row to half a point', () => {
  const shapes = Array.from({ length: 300 }, (_, i): [number, number] => [
    800 + ((i * 397) % 900),
    1000,
  ])
  for (const row of rowGrid(options, items(...shapes)).slice(0, -1)) {
    const width = row.reduce((sum, tile) => sum + tile.width + (tile.marginLeft ?? 0), 0)
    expect(Math.abs(width - options.containerWidth)).toBeLessThanOrEqual(0.5)
  }
})

test('a list that grows keeps its closed rows, and is packed as if it had always been whole', () => {
  const all = items(
    ...Array.from({ length: 40 }, (_, i): [number, number] => [900 + (i % 7) * 100, 1000]),
  )
  const pack = createPacker()
  const first = pack(options, all.slice(0, 20))
  const grown = pack(options, all)

  expect(grown).toEqual(rowGrid(options, all))
  for (const [i, row] of first.slice(0, -1).entries()) expect(grown[i]).toBe(row)

  const without = all.toSpliced(5, 1)
  expect(pack(options, without)).toEqual(rowGrid(options, without))
  const wider = { ...options, containerWidth: 700 }
  expect(pack(wider, without)).toEqual(rowGrid(wider, without))
})
