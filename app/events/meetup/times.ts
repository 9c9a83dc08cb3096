import { isValid } from 'date-fns/isValid'
import { toZonedTime } from 'date-fns-tz/toZonedTime'
import type { Moment } from '../../core/texts/dates'
import type { Translate } from '../../core/texts/translation'

type Meetup = { start_at?: string | null; time_zone?: string | null }

/** The start on the clocks of the place; nothing when the place or its clock is unknown. */
export function getLocalStart({ start_at, time_zone }: Meetup): Moment | undefined {
  const start = new Date(start_at ?? '')
  return time_zone && isValid(toZonedTime(start, time_zone)) ? [start, time_zone] : undefined
}

/** The day of the start on this device, such as "Tue Dec 17 2024"; nothing without one. */
export function getPlainDate({ start_at }: Meetup) {
  const start = new Date(start_at ?? '')
  return isValid(start) ? start.toDateString() : ''
}

/** When a meetup begins, for its card. */
export function getCardDate(t: Translate, meetup: Meetup) {
  const date = getLocalStart(meetup)
  return date ? t('common.date_day_month_year_time', { date }) : getPlainDate(meetup)
}
