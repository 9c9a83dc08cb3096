import { tz } from '@date-fns/tz'
import {
  format,
  formatDistanceToNow,
  formatDistanceToNowStrict,
  isValid,
  type Locale,
} from 'date-fns'

/** A time, or a time with the name of the zone to show it in. */
export type Moment = Date | readonly [Date, string]

const isMoment = (value: unknown): value is Moment =>
  value instanceof Date || (Array.isArray(value) && value[0] instanceof Date)

/** Zone names come from outside, and no device knows them all. */
const isZone = (zone: string) => isValid(tz(zone)(0))

/** Words a date for a text: by its distance from now, or by a pattern. Anything but a date stays as it is. */
export function formatDate(value: unknown, pattern: string, locale?: Locale): string {
  if (!isMoment(value)) return String(value ?? '')
  const [date, zone] = value instanceof Date ? [value, ''] : value
  if (!isValid(date)) return ''
  if (pattern === 'distanceWords') return formatDistanceToNow(date, { locale })
  if (pattern === 'distanceToNowStrict')
    return formatDistanceToNowStrict(date, { locale, addSuffix: true })
  return format(date, pattern, { locale, in: zone && isZone(zone) ? tz(zone) : undefined })
}
