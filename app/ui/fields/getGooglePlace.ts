import type { Place } from '../../core/actions'
import type { PlaceDetails, PlaceSuggestion } from '../../platform/places'

/** What an upload keeps of a place that was picked. */
export function getGooglePlace({ description }: PlaceSuggestion, details: PlaceDetails): Place {
  const { place_id, geometry, address_components: components = [] } = details
  const find = (type: string) => components.find(({ types }) => types.includes(type))
  return {
    google_place_id: place_id,
    longitude: geometry.location.lng,
    latitude: geometry.location.lat,
    city: find('locality')?.long_name ?? null,
    state_code: find('administrative_area_level_1')?.short_name ?? null,
    country: find('country')?.long_name ?? null,
    name: description,
  }
}
