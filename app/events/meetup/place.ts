import type { MeetupEvent } from '../../core/api'

type Location = NonNullable<MeetupEvent['attributes']['location']>

/** The location of a meetup, or `undefined` if it lacks something that people need to find it. */
export const getPlace = (location?: Partial<Location> | null) =>
  location?.name && location.city && location.country ? (location as Location) : undefined

/** A link to the place on a map outside the app. */
export function getMapLink({ name, google_place_id }: Pick<Location, 'name' | 'google_place_id'>) {
  // A place may come without an id.
  const encode = (text?: string | null) => encodeURIComponent(text ?? '').replaceAll('%20', '+')
  return `https://www.google.com/maps/search/?api=1&query=${encode(name)}&query_place_id=${encode(google_place_id)}`
}
