import { createChart, readPoints } from '../../app/stats/panels/graph/chart'
import { getRunningTotal } from '../../app/stats/panels/runningTotal'

/** One day after the other, from the first of March. */
const days = (...values: number[]) =>
  readPoints(values.map((value, i) => ({ date: `2026-03-${i + 1}`, value })))

test.each([
  { values: [0, 3, 37], ticks: [0, 10, 20, 30, 40] },
  { values: [55], ticks: [0, 10, 20, 30, 40, 50] },
  { values: [1, 0], ticks: [0, 0.2, 0.4, 0.6, 0.8, 1] },
  { values: [1234], ticks: [0, 200, 400, 600, 800, 1000, 1200] },
  { values: [1e12], ticks: [0, 2e11, 4e11, 6e11, 8e11, 1e12] },
  { values: [-4, 5], ticks: [-4, -2, 0, 2, 4] },
  { values: [0, 0], ticks: [0] },
  { values: [], ticks: [0] },
])('$values stand among $ticks, on the same scale', ({ values, ticks }) => {
  const points = days(...values)
  const chart = createChart(points, 320)
  expect(chart.ticks.map(({ value }) => value)).toEqual(ticks)

  // The higher a value, the higher it lies, whether it is a tick or a point. All are within the plot.
  const places = [...chart.ticks, ...points.map((point) => ({ ...point, ...chart.place(point) }))]
  const heights = places.sort((a, b) => a.value - b.value).map(({ y }) => y)
  expect(heights).toEqual([...heights].sort((a, b) => b - a))
  expect(Math.min(...heights)).toBeGreaterThan(0)
  expect(Math.max(...heights)).toBeLessThan(280)
})

const ones = (...dates: string[]) => readPoints(dates.map((date) => ({ date, value: 1 })))

test.each([
  { place: 'a point itself', points: days(1, 2, 3), day: 1, found: 1 },
  { place: 'the end of its day', points: days(1, 2, 3), day: 1.9, found: 1 },
  { place: 'the left of all', points: days(1, 2, 3), day: -1, found: 0 },
  { place: 'the right of all', points: days(1, 2, 3), day: 3, found: 2 },
  { place: 'the middle of a gap', points: ones('2026-03-01', '2026-03-09'), day: 4.5, found: 0 },
  { place: 'the end of a gap', points: ones('2026-03-01', '2026-03-09'), day: 5, found: 1 },
  { place: 'the end of a month', points: ones('2026-01', '2026-02', '2026-03'), day: 30, found: 1 },
  { place: 'anything but the only point', points: days(7), day: 20, found: 0 },
  { place: 'an empty graph', points: days(), day: 1, found: -1 },
])('a touch on $place finds point $found', ({ points, day, found }) => {
  const chart = createChart(points, 320)
  const length = (points.at(-1)?.day ?? 0) - (points[0]?.day ?? 0)
  const x = chart.left + (day / (length || 1)) * (chart.right - chart.left)
  expect(chart.find(x)).toBe(found)
})

test('figures are put in order, and what is none is left out', () => {
  const points = readPoints([
    { date: '2026: 05', value: '12.7' },
    { date: '2026-04-30', value: 3 },
    { date: '2026-02-31', value: 1 },
    { date: 'soon', value: 1 },
    { date: '2026-06', value: 'many' },
  ])
  expect(points.map(({ date, value }) => [date, value])).toEqual([
    [new Date(2026, 3, 30), 3],
    [new Date(2026, 4, 1), 12],
  ])
})

test.each([
  { count: 30, dates: [1, 11, 20, 30] },
  { count: 3, dates: [1, 2, 3] },
  { count: 1, dates: [] },
])('$count days are told by the dates $dates', ({ count, dates }) => {
  const chart = createChart(days(...Array(count).fill(1)), 320)
  expect(chart.dates.map(({ date }) => date.getDate())).toEqual(dates)
})

const views = { total: 999, per_second: 2, last_update: 10 }

test.each([
  { views, now: 10, count: 999, wait: 500 },
  { views, now: 10.5, count: 1000, wait: 500 },
  { views, now: 0, count: 999, wait: 500 },
  { views: { ...views, per_second: 1e6 }, now: 11, count: 1_000_999, wait: 1000 / 60 },
  { views: { ...views, per_second: 0 }, now: 99, count: 999, wait: 60_000 },
  { views: { ...views, per_second: Number.NaN }, now: 99, count: 0, wait: 60_000 },
])('$views are $count at $now seconds', ({ views, now, count, wait }) => {
  expect(getRunningTotal(views, now * 1000)).toEqual({ count, wait })
})
