import { shortenLargeNumber } from '../../../core/texts/numbers'

const suffixes = ['K', ' million', ' billion', ' trillion', 'Qa', 'Qi', 'Sx', 'Sp']

/** 15500 becomes "15.5K", and 2500000 "2.5 million". Up to 9999 every view counts. */
export function formatMilestoneValue(value: number) {
  if (value <= 0) return '0'
  return String(value < 10_000 ? value : shortenLargeNumber(value, 1, suffixes))
}
