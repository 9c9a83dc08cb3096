import { shortenLargeNumber } from '../../../core/texts/numbers'
import type { Translate } from '../../../core/texts/translation'

/** 15500 becomes "15.5K", and 2500000 "2.5 million". Up to 9999 the number stays as it is. */
export function formatMilestoneValue(value: number, t: Translate) {
  if (value <= 0) return '0'
  if (value < 10_000) return String(value)
  const words = [
    t('milestones.units.million'),
    t('milestones.units.billion'),
    t('milestones.units.trillion'),
  ]
  const suffixes = ['K', ...words.map((word) => ` ${word}`), 'Qa', 'Qi', 'Sx', 'Sp']
  return String(shortenLargeNumber(value, 1, suffixes))
}
