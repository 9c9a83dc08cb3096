import type { Id, MeetupEvent } from '../../app/core/api'
import type { Moment } from './time'
import type { World } from './world'

export type MeetupRecord = {
  id: Id
  hostId: Id
  title: string
  subtitle: string
  /** Markdown. */
  description: string
  startsAt: Moment
  endsAt?: Moment
  timeZone?: string
  place?: MeetupEvent['attributes']['location']
  /** The medium that is used as its own picture, and the one to which it refers. */
  pictureId?: Id
  mediumId?: Id
  ticketed: boolean
}

/** One for everybody who ever joined a meetup. */
export type Attendance = {
  meetupId: Id
  userId: Id
  status: 'joined' | 'canceled' | 'checked_in'
  at: Moment
  /** The token in the QR code of the ticket; removed when the guest leaves the meetup. */
  ticket?: string
}

export const isOver = ({ startsAt, endsAt = startsAt }: MeetupRecord) => endsAt < Date.now()

export const attendanceOf = (world: World, { id }: MeetupRecord, user?: Id) =>
  world.attendances.find(({ meetupId, userId }) => meetupId === id && userId === user)

/** The attendees, the last one to join first. */
export const attendeesOf = (world: World, { id }: MeetupRecord) =>
  world.attendances
    .filter(({ meetupId, status }) => meetupId === id && status !== 'canceled')
    .sort((a, b) => b.at - a.at)
