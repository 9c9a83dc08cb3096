/*
 * Creates meetups with times relative to the present, then the attendances of their guests.
 * Pictures are looked up among the approved photos and guests are drawn from the users, so both
 * must be seeded before. Ids follow the position of the lines, and the first two meetups treat
 * some guests differently, so the order of the data matters.
 */
import { addDays, formatISO } from 'date-fns'
import { fromZonedTime } from 'date-fns-tz'
import type { Id } from '../../app/core/api'
import lines from '../data/meetups.json'
import places from '../data/places.json'
import type { Random } from './random'
import { HOUR } from './time'
import { isApproved, type World } from './world'

const FIRST_ID = 301

type Line = {
  title: string
  subtitle: string
  text: string
  host: string
  days: number
  /** Local time. Without it, the meetup begins soon. */
  at?: string
  /** Hours. */
  lasts?: number
  zone?: string
  ticketed: boolean
  attendees: number
  place?: { id: string; name: string; description: string }
  /** Names of samples. */
  picture?: string
  medium?: string
}

export function seedMeetups(world: World, random: Random, now: number) {
  const idOf = (sample?: string): Id | undefined =>
    [...world.media.values()].find(
      (medium) => medium.kind === 'photo' && medium.source === sample && isApproved(medium),
    )?.id
  // Users 1 to 6 are left out, so putting user 1 among the guests below can't list them twice.
  const members = [...world.users.keys()].filter((id) => Number(id) > 6)

  const meetups: readonly Line[] = lines
  for (const [index, line] of meetups.entries()) {
    const { host, lasts, zone, ticketed } = line
    const id = String(FIRST_ID + index)
    const startsAt = startOf(line, now)
    world.meetups.set(id, {
      id,
      hostId: host,
      title: line.title,
      subtitle: line.subtitle,
      description: line.text,
      startsAt,
      endsAt: lasts && startsAt + lasts * HOUR,
      timeZone: zone,
      place: placeOf(line),
      pictureId: idOf(line.picture),
      mediumId: idOf(line.medium),
      ticketed,
    })

    const guests = random.some(
      members.filter((member) => member !== host),
      line.attendees,
    )
    // User 1 has a ticket for the second meetup.
    if (index === 1) guests[0] = '1'
    // Each guest joined seven hours before the previous one, counted back from now, or from the
    // start if that has passed. So nobody joins a meetup after it began.
    for (const [place, userId] of guests.entries()) {
      world.attendances.push({
        meetupId: id,
        userId,
        // At the first meetup, two guests haven't been checked in yet.
        status: startsAt < now || (index === 0 && place > 1) ? 'checked_in' : 'joined',
        at: Math.min(now, startsAt) - (place + 1) * 7 * HOUR,
        ticket: ticketed ? ticketFrom(random) : undefined,
      })
    }
  }
}

function startOf({ days, at, zone = 'UTC' }: Line, now: number) {
  // `days` and `zone` don't count here. Adding half an hour before rounding up leaves at least 30
  // and less than 60 minutes: at 10:10, the start is 11:00.
  if (!at) return Math.ceil((now + HOUR / 2) / (HOUR / 2)) * (HOUR / 2)
  // Only the date comes from `now`. The clock time is then read in the meetup's zone, so 18:00 in
  // Berlin in summer becomes 16:00 UTC.
  const day = formatISO(addDays(now, days), { representation: 'date' })
  return fromZonedTime(`${day}T${at}`, zone).getTime()
}

function placeOf({ place }: Line) {
  const town = places.find(({ id }) => id === place?.id)
  // An id that isn't among the places leaves the meetup without a place, even if its line names
  // one.
  if (!place || !town) return undefined
  const { city = '', country, latitude, longitude } = town
  return {
    name: place.name,
    city,
    country,
    description: place.description,
    google_place_id: town.id,
    latitude,
    longitude,
    location: `${place.name}, ${city}`,
  }
}

/** A random UUID, though the same one at every start. */
const ticketFrom = (random: Random) =>
  'xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx'.replace(/x/g, () => random.below(16).toString(16))
