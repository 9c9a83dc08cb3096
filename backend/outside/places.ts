/*
 * Answers place searches from a bundled list, in the form of a JSON web service. A suggestion
 * carries the `place_id` that the details request then looks up in the same list. Both answer with
 * a `status` even when nothing is found.
 */
import type { Routes } from '../call'
import places from '../data/places.json'

type Place = (typeof places)[number]

/**
 * A state is shown only if it is a two-letter code; a longer one is left out.
 */
const describe = ({ name, city, state, country }: Place) =>
  `${name ?? city}${state.length === 2 ? `, ${state}` : ''}, ${country}`

/** The two requests of the field for a place: suggestions for the typed text, and the details of a place. */
export const placeSearch: Routes = {
  'GET /maps/api/place/autocomplete/json': ({ query }) => {
    const typed = plain(query.get('input') ?? '')
    // The space put before both texts lets a match begin only at the start of a word: "york" finds
    // "New York", but "ork" does not. Empty input finds nothing.
    const predictions = places
      .map((place) => ({ description: describe(place), place_id: place.id }))
      .filter(({ description }) => typed && ` ${plain(description)}`.includes(` ${typed}`))
    return { status: predictions.length ? 'OK' : 'ZERO_RESULTS', predictions }
  },
  'GET /maps/api/place/details/json': ({ query }) => {
    const place = places.find(({ id }) => id === query.get('place_id'))
    if (!place) return { status: 'NOT_FOUND' }
    const component = (type: string, name: string, short = name) => ({
      types: [type, 'political'],
      long_name: name,
      short_name: short,
    })
    return {
      status: 'OK',
      result: {
        place_id: place.id,
        geometry: { location: { lat: place.latitude, lng: place.longitude } },
        address_components: [
          ...(place.city ? [component('locality', place.city)] : []),
          component('administrative_area_level_1', place.state),
          component('country', place.country),
        ],
      },
    }
  },
}

/** Without accents and capitals: nobody types them. */
const plain = (text: string) => text.trim().toLowerCase().normalize('NFD').replace(/\p{M}/gu, '')
