/*
 * Shows a meetup as an event, along with the viewer's own part in it, and makes the text for
 * ticket codes. Whether it is past is worked out at the time of the call. Only the host gets the
 * right to check people in.
 */
import type { MeetupEvent } from '../../app/core/api'
import { attendanceOf, isOver, type MeetupRecord } from '../world/meetup'
import { pictureOf } from './links'
import { slugOf, toTime, type Viewer } from './viewer'

/** The text in the QR code of a ticket. */
export const ticketText = (ticket: string) => `ombrixapp://event_ticket/${ticket}`

export function showMeetup(viewer: Viewer, meetup: MeetupRecord): MeetupEvent {
  const { world, me } = viewer
  const { id, title, hostId, endsAt, timeZone, place, mediumId } = meetup
  // Null stands for a viewer without an attendance, which includes anyone not signed in. Being
  // checked in counts as joined as well, so `joined` stays true after the arrival.
  const status = attendanceOf(world, meetup, me?.id)?.status ?? null
  const picture = world.media.get(meetup.pictureId ?? '')
  return {
    id,
    type: 'events',
    attributes: {
      title,
      subtitle: meetup.subtitle,
      description: meetup.description,
      slug: slugOf(title),
      start_at: toTime(meetup.startsAt),
      ...(endsAt && { end_at: toTime(endsAt) }),
      ...(timeZone && { time_zone: timeZone }),
      ...(place && { location: place }),
      ...(picture && { image: { url: pictureOf(viewer, picture, 'w=1200') } }),
      ...(mediumId && { medium_id: mediumId }),
      temporal_status: isOver(meetup) ? 'past' : 'upcoming',
      ticketed: meetup.ticketed,
      status,
      joined: status === 'joined' || status === 'checked_in',
    },
    relationships: { organizers: { data: [{ id: hostId, type: 'users' }] } },
    meta: { policy: { check_in_user: hostId === me?.id } },
  }
}
