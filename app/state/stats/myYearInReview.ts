import { compact, sumBy } from 'es-toolkit'
import { REHYDRATE, YEARINREVIEW_DATA_LOAD, YEARINREVIEW_UPLOADS_SET } from '../../core/actions'
import type { StatsGraphs, Time } from '../../core/api'
import type { AppState } from '..'
import { getExpireKey } from '../expiry'
import { type ByKey, get, set } from '../records'
import { slice } from '../slice'

export type YearInReviewEntry = {
  readonly year?: string
  readonly views_total?: number
  readonly downloads_total?: number
  readonly upload_total?: number
  /** The story is offered again until then. */
  readonly expiry_date?: Time
}

/** Collections of the community's best, which the story of the year shows. */
export const yearInPictures = ['yirmed1', 'yirmed2'] as const

/** By year. */
export type MyYearInReview = ByKey<YearInReviewEntry>

const fill = (years: MyYearInReview, year: string, fields: YearInReviewEntry) =>
  set(years, year, { ...get(years, year), ...fields })

/** A service may leave out a graph, or have points that say nothing. */
const sum = (points: StatsGraphs['attributes']['views'] | null | undefined, year: string) =>
  sumBy(
    compact(points ?? []).filter(({ date }) => `${date}`.startsWith(year)),
    ({ value }) => Number(value) || 0,
  )

export const myYearInReview = slice<MyYearInReview>(
  {},
  {
    [YEARINREVIEW_DATA_LOAD]: (state, { payload: { attributes }, yearNum }) =>
      fill(state, yearNum, {
        year: yearNum,
        views_total: sum(attributes.views, yearNum),
        downloads_total: sum(attributes.downloads, yearNum),
        expiry_date: getExpireKey(7, 'days'),
      }),
    [YEARINREVIEW_UPLOADS_SET]: (state, { meta: { yearNum, value } }) =>
      yearNum && value !== undefined ? fill(state, yearNum, { upload_total: value }) : state,
    [REHYDRATE]: (state, { payload }) => payload.myYearInReview ?? state,
  },
)

export const getYearInReviewEntry = (state: AppState, year: string) =>
  get(state.myYearInReview, year)
