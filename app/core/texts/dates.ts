// Imported one by one: the index of date-fns would add the whole package to the first script.
import type { Locale } from 'date-fns'
import { format } from 'date-fns/format'
import { formatDistanceToNow } from 'date-fns/formatDistanceToNow'
import { formatDistanceToNowStrict } from 'date-fns/formatDistanceToNowStrict'
import { isValid } from 'date-fns/isValid'
import { toZone } from './zones'

/** A time, or a time with the name of the zone to show it in. */
export type Moment = Date | readonly [Date, string]

const isMoment = (value: unknown): value is Moment =>
  value instanceof Date || (Array.isArray(value) && value[0] instanceof Date)

/** Formats a date for a text: by its distance from now, or by a pattern. Anything but a date stays as it is. */
export function formatDate(value: unknown, pattern: string, locale?: Locale): string {
  if (!isMoment(value)) return String(value ?? '')
  const [date, zone] = value instanceof Date ? [value] : value
  if (!isValid(date)) return ''
  if (pattern === 'distanceWords') return formatDistanceToNow(date, { locale })
  if (pattern === 'distanceStrict') return formatDistanceToNowStrict(date, { locale })
  if (pattern === 'distanceToNowStrict') {
    return formatDistanceToNowStrict(date, { locale, addSuffix: true })
  }
  // Zone names come from outside, and no device knows them all.
  const zoned = zone ? toZone(date, zone) : date
  return format(isValid(zoned) ? zoned : date, pattern, { locale })
}
