import { differenceInDays } from 'date-fns/differenceInDays'
import { format } from 'date-fns/format'
import { isFuture } from 'date-fns/isFuture'
import { isValid } from 'date-fns/isValid'
import { type Translate, t, toCapitals } from '../../core/texts/translation'

export type Deadline = {
  /** Entries are still taken. */
  active: boolean
  /** "MAR", or "MÄRZ" */
  month: string
  /** "05" */
  day: string
  /** Whole days, by the device's clock. */
  daysLeft: number
  /** Missing if the end date is missing or invalid. */
  date?: Date
}

const none: Deadline = { active: false, month: '', day: '', daysLeft: -1 }

export function getDateFormats(endDate?: string | null): Deadline {
  const date = new Date(endDate ?? '')
  if (!isValid(date)) return none
  return {
    active: isFuture(date),
    month: toCapitals(t('common.date_month', { date })),
    day: format(date, 'dd'),
    daysLeft: differenceInDays(date, Date.now()),
    date,
  }
}

export function getCountdown(t: Translate, { active, daysLeft }: Deadline) {
  if (!active) return t('challenge.expired')
  if (daysLeft === 0) return t('challenge.today')
  return t(daysLeft === 1 ? 'challenge.days.one' : 'challenge.days.other', { count: daysLeft })
}
