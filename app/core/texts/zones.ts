/**
 * A date that reads on this device as `date` does on the clocks of a zone, such as "Europe/Oslo". Invalid if the device
 * doesn't know the zone.
 */
export function toZone(date: Date, timeZone: string): Date {
  let parts: Intl.DateTimeFormatPart[]
  try {
    parts = new Intl.DateTimeFormat('en-US', { ...fields, timeZone }).formatToParts(date)
  } catch {
    return new Date(Number.NaN)
  }
  const read = (type: keyof typeof fields) =>
    Number(parts.find((part) => part.type === type)?.value)
  return new Date(
    read('year'),
    read('month') - 1,
    read('day'),
    read('hour') % 24, // Some systems write midnight as 24.
    read('minute'),
    read('second'),
    date.getMilliseconds(),
  )
}

const fields = {
  hour12: false,
  year: 'numeric',
  month: 'numeric',
  day: 'numeric',
  hour: 'numeric',
  minute: 'numeric',
  second: 'numeric',
} as const
