/*
 * Serves the events: the list of those that aren't over, soonest first, single events with their
 * attendees, and joining, leaving and checking in. Whoever joins gets an attendance, whose ticket
 * is sent as a QR code; the host later sends back its token, and checkIn finds the person it
 * belongs to. Joining, leaving and checking in change the world through the functions in acts.
 */
import QRCode from 'qrcode'
import sharp from 'sharp'
import { checkIn, join, leave } from '../acts'
import { Answer, notFound, Refusal } from '../answer'
import { type Call, page, type Routes, signedIn, text } from '../call'
import { pictureOf } from '../records/links'
import { showMeetup, ticketText } from '../records/meetup'
import { mediaOf, showUser } from '../records/user'
import { found } from '../records/viewer'
import { attendanceOf, attendeesOf, isOver } from '../world/meetup'
import { isApproved, type UserRecord } from '../world/world'

export const meetups: Routes = {
  'GET /api/v3/events/upcoming': (call) =>
    page(
      call,
      [...call.world.meetups.values()]
        .filter((meetup) => !isOver(meetup))
        .sort((a, b) => a.startsAt - b.startsAt),
      (meetup) => showMeetup(call, meetup),
      4,
    ),
  'GET /api/v3/events/:id': (call) => ({ data: showMeetup(call, findMeetup(call)) }),
  'GET /api/v3/events/:id/attendees': (call) => {
    const { users } = call.world
    // Attendees are kept as user ids, and found turns them into the user records that showAttendee
    // needs.
    const ids = attendeesOf(call.world, findMeetup(call)).map(({ userId }) => userId)
    return page(call, found(users, ids), (user) => showAttendee(call, user))
  },
  'POST /api/v3/events/:id/join': signedIn((call) => {
    const meetup = findMeetup(call)
    join(call.world, call.me, meetup)
    return { data: showMeetup(call, meetup) }
  }),
  'DELETE /api/v3/events/:id/leave': signedIn((call) =>
    leave(call.world, call.me, findMeetup(call)),
  ),
  'GET /api/v3/events/:id/ticket': signedIn(async (call) => {
    const ticket = attendanceOf(call.world, findMeetup(call), call.me.id)?.ticket
    // The same answer covers people who haven't joined and attendances without a ticket, so the
    // app learns no more than that there is nothing to show.
    if (!ticket) throw notFound()
    // The app on phones can't show SVG here, so the code is sent as PNG.
    const code = await QRCode.toString(ticketText(ticket), { type: 'svg', width: 600 })
    // The code is drawn as SVG, 600 wide, and sharp turns that text into PNG bytes.
    const bytes = await sharp(Buffer.from(code)).png().toBuffer()
    // A ticket is personal and admits its holder, so no-store keeps browsers and proxies from
    // saving a copy.
    return new Answer(200, { type: 'image/png', bytes }, { 'Cache-Control': 'no-store' })
  }),
  'POST /api/v3/events/:id/attendees/check_in': signedIn((call) => {
    const meetup = findMeetup(call)
    // This comes before checkIn, so someone who isn't the host can't mark a ticket as used or try
    // out tokens.
    if (meetup.hostId !== call.me.id) throw new Refusal(403, 'You are not a host of this event.')
    const { userId } = checkIn(call.world, meetup, text(call.body['ticket_token']))
    // found takes and returns lists, hence the single id in brackets. If it finds no user,
    // attendee is undefined and data is left out of the JSON.
    const [attendee] = found(call.world.users, [userId])
    return { data: attendee && showUser(call, attendee) }
  }),
}

export function findMeetup({ world, params }: Call, id = params['id'] ?? '') {
  const meetup = world.meetups.get(id)
  if (!meetup) throw notFound()
  return meetup
}

/** The app asks for the pictures in a size of its own, so their addresses come without one. */
function showAttendee(call: Call, user: UserRecord) {
  // Without the parameter, Number(null) gives 0, and text such as 'abc' gives NaN, which also
  // becomes 0: no previews.
  const count = Number(call.query.get('preview_photos')) || 0
  const media = mediaOf(call, user).filter(isApproved).slice(0, count)
  const { attributes, ...record } = showUser(call, user)
  return {
    ...record,
    attributes: {
      ...attributes,
      preview_photos: media.map((medium) => ({ url: pictureOf(call, medium) })),
    },
  }
}
