import type { Browser } from 'playwright-core'

/** What one run found, by name. */
export type Figures = Readonly<Record<string, number>>

/** The runs of the app and of its reference, in turn. */
export type Comparison = {
  readonly app: readonly Figures[]
  readonly reference: readonly Figures[]
}

export type Row = {
  label: string
  figure: string
  digits?: number
  /** What the app should reach: the ratio to the reference, or a figure of its own. */
  target: string
}

/** The app and the reference pages, on a service of their own. */
export type Setup = {
  readonly browser: Browser
  readonly origin: string
  /** Where the reference pages lie. */
  readonly references: string
}

/** Rows that are measured together. */
export type Measure = { readonly rows: readonly Row[]; readonly run: () => Promise<Comparison> }

const RUNS = Number(process.env['RUNS'] ?? 5)

/** Runs both sides in turn, each first in every other round, after a warm-up round. */
export async function compare(
  runApp: () => Promise<Figures>,
  runReference: () => Promise<Figures>,
): Promise<Comparison> {
  const sides = { app: [] as Figures[], reference: [] as Figures[] }
  for (let round = 0; round <= RUNS; round++) {
    const both = [
      async () => void sides.app.push(await runApp()),
      async () => void sides.reference.push(await runReference()),
    ]
    for (const run of round % 2 ? both.reverse() : both) await run()
  }
  return { app: sides.app.slice(1), reference: sides.reference.slice(1) }
}

/** From the milliseconds between frames: how many a second, how many in a hundred over 50 ms, and the longest. */
export const rateFrames = (gaps: readonly number[]) => ({
  frames: (1000 * gaps.length) / gaps.reduce((sum, gap) => sum + gap, 0),
  slow: (100 * gaps.filter((gap) => gap > 50).length) / gaps.length,
  longest: Math.max(...gaps),
})

function median(values: readonly number[]) {
  const sorted = [...values].sort((a, b) => a - b)
  const middle = sorted.length >> 1
  const upper = sorted[middle] ?? Number.NaN
  return sorted.length % 2 ? upper : (upper + (sorted[middle - 1] ?? upper)) / 2
}

function spread(values: readonly number[], digits: number) {
  if (!values.every(Number.isFinite)) return '–'
  const [low, high] = [Math.min(...values), Math.max(...values)].map((value) =>
    value.toFixed(digits),
  )
  return `${median(values).toFixed(digits)} (${low} to ${high})`
}

/** One line for each row. What can't be measured says why, and leaves the others alone. */
export const getLines = ({ rows, run }: Measure): Promise<readonly string[]> =>
  run().then(
    (found) => toLines(found, rows),
    (fault: unknown) => {
      const [reason] = String(fault).split('\n')
      return rows.map(
        ({ label, target }) => `| ${label} | not measured: ${reason} | | | ${target} |`,
      )
    },
  )

/** Medians with their spread, and the ratio taken run by run. */
const toLines = ({ app, reference }: Comparison, rows: readonly Row[]) =>
  rows.map(({ label, figure, digits = 1, target }) => {
    const ours = app.map((run) => run[figure] ?? Number.NaN)
    const theirs = reference.map((run) => run[figure] ?? Number.NaN)
    const ratios = ours.map((value, i) => value / (theirs[i] ?? Number.NaN))
    const cells = [label, spread(ours, digits), spread(theirs, digits), spread(ratios, 2), target]
    return `| ${cells.join(' | ')} |`
  })
