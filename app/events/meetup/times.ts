import { addHours } from 'date-fns/addHours'
import { isValid } from 'date-fns/isValid'
import type { Moment } from '../../core/texts/dates'
import { type Translate, toCapitals } from '../../core/texts/translation'
import { toZone } from '../../core/texts/zones'

type Meetup = { start_at?: string | null; time_zone?: string | null }

/** The start in the time zone of the place; `undefined` if either is missing or invalid. */
function getLocalStart({ start_at, time_zone }: Meetup): Moment | undefined {
  const start = new Date(start_at ?? '')
  return time_zone && isValid(toZone(start, time_zone)) ? [start, time_zone] : undefined
}

/** The day of the start on this device, such as "Tue Dec 17 2024"; nothing without one. */
function getPlainDate({ start_at }: Meetup) {
  const start = new Date(start_at ?? '')
  return isValid(start) ? start.toDateString() : ''
}

/** When a meetup begins, for its card. */
export function getCardDate(t: Translate, meetup: Meetup) {
  const date = getLocalStart(meetup)
  return date ? t('common.date_day_month_year_time', { date }) : getPlainDate(meetup)
}

/** When a meetup begins, for its page. Without a time zone there is only the day. */
export function getPageTimes(t: Translate, meetup: Meetup) {
  const date = getLocalStart(meetup)
  if (!date) return { day: getPlainDate(meetup) }
  return {
    day: toCapitals(t('common.date_day_month_year', { date })),
    clock: t('common.date_clock', { date }),
    dayAndTime: t('common.date_day_month_shorttime', { date }),
  }
}

type Times = Meetup & { end_at?: string | null }

/**
 * The times for the device's calendar, as instants in ISO 8601. They are shifted so that the calendar shows what the
 * clocks at the place will show, wherever the device is.
 */
export function getCalendarTimes({ start_at, end_at, time_zone }: Times) {
  const start = new Date(start_at ?? '')
  const told = new Date(end_at ?? '')
  const end = told > start ? told : addHours(start, USUAL_HOURS)
  const shift = (date: Date) => {
    const shifted = time_zone ? toZone(date, time_zone) : date
    return (isValid(shifted) ? shifted : date).toISOString()
  }
  return { startDate: shift(start), endDate: shift(end) }
}

const USUAL_HOURS = 2
