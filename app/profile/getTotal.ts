import { shortenLargeNumber } from '../core/texts/numbers'

/** The total that stands on the tab `key`, for `updateLabel`. */
export const getTotal = (key: string, count = 0) => ({
  key,
  total: count > 0 ? `${shortenLargeNumber(count)}` : '',
})
