import { format } from 'date-fns'
import { getMapLink, getPlace } from '../../app/events/meetup/place'
import { getCalendarTimes } from '../../app/events/meetup/times'
import { extractTicketToken } from '../../app/events/scan/ticketCode'

const uuid = 'c27e3ca2-9e90-4bb9-8c86-5c1630e772e6'
const prefix = 'ombrixapp://event_ticket/'

test.each([
  ['as the service writes it', prefix + uuid, uuid],
  ['with capital digits', prefix + uuid.toUpperCase(), uuid.toUpperCase()],
  ['without its beginning', uuid, undefined],
  ['with a beginning in capitals', prefix.toUpperCase() + uuid, undefined],
  ['with something behind it', `${prefix}${uuid}\n`, undefined],
  ['of version 0', prefix + uuid.replace('-4', '-0'), undefined],
  ['of version 6', prefix + uuid.replace('-4', '-6'), undefined],
  ['of variant c', prefix + uuid.replace('-8', '-c'), undefined],
  ['that is a web page', 'https://service.test/', undefined],
])('the code of a ticket %s', (_, text, token) => {
  expect(extractTicketToken(text)).toBe(token)
})

const start_at = '2026-03-28T18:00:00.000Z'

test.each<[string, object, string, string]>([
  ['east', { time_zone: 'Asia/Tokyo', end_at: '2026-03-28T21:30:00Z' }, '29 03:00', '29 06:30'],
  ['west', { time_zone: 'America/Lima', end_at: '2026-03-28T19:00:00Z' }, '28 13:00', '28 14:00'],
  // Clocks go forward there in that night.
  [
    'in spring',
    { time_zone: 'Europe/Oslo', end_at: '2026-03-29T10:00:00Z' },
    '28 19:00',
    '29 12:00',
  ],
  ['without an end', { time_zone: 'Europe/Oslo' }, '28 19:00', '28 21:00'],
  [
    'with its end at the start',
    { time_zone: 'Asia/Tokyo', end_at: start_at },
    '29 03:00',
    '29 05:00',
  ],
  [
    'with an end nobody can read',
    { time_zone: 'Asia/Tokyo', end_at: 'late' },
    '29 03:00',
    '29 05:00',
  ],
])('the calendar shows the clocks of a meetup %s, wherever it is', (_, meetup, start, end) => {
  const { startDate, endDate } = getCalendarTimes({ start_at, ...meetup })
  const read = (date: string) => format(new Date(date), 'dd HH:mm')
  expect([read(startDate), read(endDate)]).toEqual([start, end])
  expect(startDate).toMatch(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/)
})

test.each([{}, { time_zone: 'Moon/Crater' }])(
  'without a known clock the calendar has the instants: %j',
  (zone) => {
    expect(getCalendarTimes({ start_at, ...zone })).toEqual({
      startDate: start_at,
      endDate: '2026-03-28T20:00:00.000Z',
    })
  },
)

test('a place leads to the map only when all of it is known, whatever its name', () => {
  const pier = { name: 'Pier 4 & Sons', city: 'Lima', country: 'Peru', google_place_id: 'a/b' }
  expect(getPlace({ ...pier, name: '' })).toBeUndefined()
  expect(getMapLink(pier)).toMatch(/&query=Pier\+4\+%26\+Sons&query_place_id=a%2Fb$/)
  expect(getMapLink({ ...pier, google_place_id: null as never })).toMatch(/&query_place_id=$/)
})
