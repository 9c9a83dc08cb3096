import { ticks as getTicks, nice } from 'd3-array'
import { compact, minBy, sortBy, uniq } from 'es-toolkit'

/** A count as the service tells it: on a day, or in a month. */
export type Figures = readonly { readonly date: string; readonly value: number | string }[]

export type Point = {
  /** Days since 1970, so that no change to summer time moves a point. */
  readonly day: number
  /** Midnight of the day, in the device's time zone. */
  readonly date: Date
  readonly value: number
}

const DAY = 24 * 60 * 60 * 1000

const toPoint = (year: number, month: number, day: number, value: number): Point => ({
  day: Date.UTC(year, month - 1, day) / DAY,
  date: new Date(year, month - 1, day),
  value,
})

/** A month counts as its first day. Entries without a valid date and number are left out. */
export const readPoints = (figures: Figures): readonly Point[] =>
  sortBy(
    compact(figures).flatMap(({ date, value }) => {
      const [, year, month, day = 1] = /^(\d{4})\D+(\d{1,2})(?:\D+(\d{1,2}))?/.exec(date) ?? []
      const point = toPoint(
        Number(year),
        Number(month),
        Number(day),
        Math.trunc(Number.parseFloat(`${value}`)),
      )
      const isDate = point.date.getMonth() + 1 === Number(month)
      return isDate && Number.isFinite(point.value) ? [point] : []
    }),
    ['day'],
  )

export const HEIGHT = 280
/** The edges of the plot. The labels of the values stand beside it, the dates below. */
const PLOT = { left: 44, right: 32, top: 30, bottom: 260 }
const TICKS = 5

/** One scale for everything that is drawn: the line, the grid, the labels and what a touch finds. */
export function createChart(points: readonly Point[], width: number) {
  const values = points.map(({ value }) => value)
  const lowest = Math.min(0, ...values)
  const highest = Math.max(0, ...values)
  const ticks = getTicks(...nice(lowest, highest, 2 * TICKS), TICKS)
  const bottom = Math.min(lowest, ...ticks)
  const top = Math.max(highest, ...ticks)

  const first = points[0]?.day ?? 0
  const days = (points.at(-1)?.day ?? 0) - first
  const room = Math.max(0, width - PLOT.left - PLOT.right)

  const toX = (day: number) => PLOT.left + (days > 0 ? (day - first) / days : 0.5) * room
  const toY = (value: number) =>
    PLOT.bottom -
    // Without any figure, a single line through the middle.
    (top > bottom ? (value - bottom) / (top - bottom) : 0.5) * (PLOT.bottom - PLOT.top)

  return {
    points,
    width,
    left: PLOT.left,
    right: width - PLOT.right,
    ticks: ticks.map((value) => ({ value, y: toY(value) })),
    dates: getDates(points).map((date) => ({ date, x: toX(toDay(date)) })),
    line: points.map(({ day, value }) => `${toX(day)},${toY(value)}`).join(' '),
    place: ({ day, value }: Point) => ({ x: toX(day), y: toY(value) }),
    /** The index of the point that is nearest to the day under `x`. Of two, the earlier one. */
    find(x: number) {
      const share = room > 0 ? (x - PLOT.left) / room : 0
      // Without this, rounding could move a touch right on a point to the day before.
      const touched = Math.floor(first + share * days + 1e-6)
      const nearest = minBy(points, ({ day }) => Math.abs(day - touched))
      return nearest ? points.indexOf(nearest) : -1
    },
  }
}
export type Chart = ReturnType<typeof createChart>

const toDay = (date: Date) => Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / DAY

/** Four dates from the first to the last, evenly. Few days have fewer, and one day has none. */
function getDates(points: readonly Point[]): readonly Date[] {
  const first = points[0]
  const days = (points.at(-1)?.day ?? 0) - (first?.day ?? 0)
  if (!first || days === 0) return []
  return uniq([0, 1, 2, 3].map((part) => Math.round((part * days) / 3))).map(
    (days) =>
      new Date(first.date.getFullYear(), first.date.getMonth(), first.date.getDate() + days),
  )
}
