import { Platform } from 'react-native'

export type CalendarAccess = 'undetermined' | 'granted' | 'denied'

type CalendarEntry = {
  /** Stays the same when an event is added again, so that a calendar can recognise it. */
  uid: string
  title: string
  /** In ISO 8601. */
  startDate: string
  endDate: string
  location: string
}

/** Where the entry went: into the calendar, or into a file that people open with whatever they use. */
type AddedEntry = { isSaved: true; reference?: string } | { isSaved: false }

/** The present permission, without asking for it. */
export async function getCalendarAccess(): Promise<CalendarAccess> {
  const { getCalendarPermissions } = await import('expo-calendar')
  return (await getCalendarPermissions()).status
}

export async function askForCalendar(): Promise<CalendarAccess> {
  const { requestCalendarPermissions } = await import('expo-calendar')
  return (await requestCalendarPermissions()).status
}

/** Rejects when the calendar doesn't take it. */
export async function addToCalendar({ uid: _, ...entry }: CalendarEntry): Promise<AddedEntry> {
  const calendar = await findCalendar()
  const { id } = await calendar.createEvent(entry)
  return { isSaved: true, reference: id }
}

async function findCalendar() {
  const { EntityTypes, getCalendars, getDefaultCalendarSync } = await import('expo-calendar')
  if (Platform.OS === 'ios') return getDefaultCalendarSync()
  // Android has no default: people may have several, or none.
  const calendars = await getCalendars(EntityTypes.EVENT)
  const open = calendars.filter(({ allowsModifications }) => allowsModifications)
  const calendar = open.find(({ isPrimary }) => isPrimary) ?? open[0]
  if (!calendar) throw new Error('This device has no calendar to write to')
  return calendar
}

/** An entry that people have deleted themselves counts as removed. Rejects when it stays there. */
export async function removeFromCalendar(reference: string) {
  const { ExpoCalendarEvent } = await import('expo-calendar')
  const entry = await ExpoCalendarEvent.get(reference).catch((error) => {
    if (isGone(error)) return
    throw error
  })
  await entry?.delete()
}

/** The entry no longer exists. On Android expo-calendar has a fault there, and throws a TypeError. */
const isGone = (error: unknown) =>
  error instanceof TypeError ||
  (error instanceof Error && 'code' in error && error.code === 'ERR_EVENT_NOT_FOUND')
