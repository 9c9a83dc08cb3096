import { subMinutes } from 'date-fns/subMinutes'
import type * as phone from './calendar'
import { download } from './download.web'
import { reloadPage } from './reload'

// A page can't write to a calendar: people get a file instead, which needs no permission.

export const getCalendarAccess: typeof phone.getCalendarAccess = async () => 'granted'
export const askForCalendar: typeof phone.askForCalendar = async () => 'granted'

let hasFailed = false

/** A new release may have taken the old code away. After another try, only the latest version of the app can help. */
async function loadWriter() {
  try {
    const { generateIcsCalendar } = await import('ts-ics')
    return generateIcsCalendar
  } catch (error) {
    if (hasFailed) reloadPage?.()
    hasFailed = true
    throw error
  }
}

/** An instant whose clock time in UTC is that of `instant` on this device. */
function toClockTime(instant: string) {
  const date = new Date(instant)
  return { date: subMinutes(date, date.getTimezoneOffset()) }
}

export const addToCalendar: typeof phone.addToCalendar = async (entry) => {
  const writeCalendar = await loadWriter()
  const text = writeCalendar({
    version: '2.0',
    prodId: '-//Ombrix//Meetups//EN',
    events: [
      {
        uid: entry.uid,
        stamp: { date: new Date() },
        summary: entry.title,
        location: entry.location || undefined,
        start: toClockTime(entry.startDate),
        end: toClockTime(entry.endDate),
      },
    ],
  })
  // Clock times without a zone, which ts-ics can't write: calendars show them as they are, wherever people travel.
  const floating = text.replace(/^(DT(?:START|END):\w+)Z/gm, '$1')
  download(new Blob([floating], { type: 'text/calendar' }), `${entry.title}.ics`)
  return { isSaved: false }
}

/** Nothing was ever put there. */
export const removeFromCalendar: typeof phone.removeFromCalendar = async () => {}
