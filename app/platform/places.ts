/** Finds places by what people type. The service has the API of Google Places. */

export type PlaceSearch = {
  /** Of the service, without a slash at its end. */
  address: string
  key: string
  /** Such as "pt-br". */
  language?: string
}

export type PlaceSuggestion = { place_id: string; description: string }

type Component = { types: readonly string[]; long_name: string; short_name: string }

export type PlaceDetails = {
  place_id: string
  geometry: { location: { lat: number; lng: number } }
  /** Some places, such as seas, have no address. */
  address_components?: readonly Component[]
}

/** What the text could mean; nothing when the service can't be asked. */
export async function findPlaces(
  input: string,
  search: PlaceSearch,
): Promise<readonly PlaceSuggestion[]> {
  const answer: { predictions?: readonly PlaceSuggestion[] } | undefined = await ask(
    'autocomplete',
    { input },
    search,
  )
  return answer?.predictions ?? []
}

export async function getPlaceDetails(
  place_id: string,
  search: PlaceSearch,
): Promise<PlaceDetails | undefined> {
  const answer: { result?: PlaceDetails } | undefined = await ask('details', { place_id }, search)
  // Without a position there is nothing to keep.
  return answer?.result?.geometry && answer.result
}

async function ask(
  question: string,
  parameters: Record<string, string>,
  { address, key, language }: PlaceSearch,
) {
  const query = new URLSearchParams({ ...parameters, key, ...(language && { language }) })
  try {
    const response = await fetch(`${address}/place/${question}/json?${query}`)
    return response.ok ? await response.json() : undefined
  } catch {
    return undefined // no connection
  }
}
