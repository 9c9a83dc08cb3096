/*
 * Names the year-in-review actions, gives the shape of what each carries, and builds three of
 * them. The data request takes its year from the configuration, while the upload count carries
 * whatever year its caller passes.
 */
import type { Id, StatsGraphs } from '../api'
import { getYearInReviewCurrentYear } from '../config'
import type { Keyed, None, Redirect, Retry } from './shapes'

export const YEARINREVIEW_DATA_GET = '@@yearinreview/data/get'
export const YEARINREVIEW_DATA_LOAD = '@@yearinreview/data/load'
export const YEARINREVIEW_UPLOADS_SET = '@@yearinreview/uploads/set'
export const YEARINREVIEW_OK_MULTI = '@@yearinreview/ok/multi'
export const YEARINREVIEW_GET_MULTI = '@@yearinreview/get/multi'
export const YEARINREVIEW_FAIL_MULTI = '@@yearinreview/fail/multi'

/** `yearNum` is the year as text, such as "2024". */
export interface YearInReviewActions {
  [YEARINREVIEW_DATA_GET]: { meta: Keyed & Retry & { span: 'all_time' }; yearNum: string }
  [YEARINREVIEW_DATA_LOAD]: { payload: StatsGraphs; yearNum: string }
  [YEARINREVIEW_UPLOADS_SET]: { meta: { value?: number; yearNum?: string } }
  /** Everything that the story of the year tells. */
  [YEARINREVIEW_GET_MULTI]: None
  [YEARINREVIEW_OK_MULTI]: None
  [YEARINREVIEW_FAIL_MULTI]: Redirect
}

/**
 * The year is read anew at each call. Before a configuration arrives, or when it lacks the key,
 * `yearNum` is the default "2024".
 */
export const getYearInReviewStatsData = (id: Id) =>
  ({
    type: YEARINREVIEW_DATA_GET,
    meta: { id, span: 'all_time', retry: true },
    yearNum: getYearInReviewCurrentYear(),
  }) as const
/**
 * An omitted argument still leaves its key in `meta`, as undefined.
 */
export const setYearInReviewUploadCount = (value?: number, yearNum?: string) =>
  ({ type: YEARINREVIEW_UPLOADS_SET, meta: { value, yearNum } }) as const
export const getYearInReview = () => ({ type: YEARINREVIEW_GET_MULTI }) as const
