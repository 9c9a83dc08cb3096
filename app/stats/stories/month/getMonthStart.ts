import { lastMonth } from '../../../core/actions'

/** The day that stands for the last month in texts. */
export function getMonthStart() {
  const { yearNum, monthNum } = lastMonth()
  return new Date(yearNum, monthNum - 1)
}
