import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Place } from '../../core/actions'
import { getMapsUrl } from '../../core/config'
import { useTranslation } from '../../core/texts/translation'
import { findPlaces, getPlaceDetails, type PlaceSuggestion } from '../../platform/places'
import { connect } from '../../state/connect'
import { getGooglePlace } from './getGooglePlace'
import { InputField } from './InputField'
import { Suggestions } from './Suggestions'
import { useSuggestionKeys } from './useSuggestionKeys'
import { useSuggestions } from './useSuggestions'

type Props = {
  apiKey?: string
  /** Such as "pt-br". */
  language?: string
  location?: Place | null
  changeLocation?: (location: Place | null) => void
  /** Called when a place is picked. `isLocated` resolves once that is stored, or with `false` if it can't be. */
  onPick?: (isLocated: Promise<boolean>) => void
  onFocus?: () => void
  onBlur?: () => void
}

/** The place of an upload. Only suggestions can be picked: a text that means no place is not kept. */
export function LocationField({
  apiKey = '',
  language,
  location,
  changeLocation,
  onPick,
  onFocus,
  onBlur,
}: Props) {
  const t = useTranslation()
  const search = { address: getMapsUrl(), key: apiKey, language }

  const [typed, setTyped] = useState<string | null>(null)
  /** The place that was just picked, while its coordinates are requested. It loses its name if that fails. */
  const [picked, setPicked] = useState<{ name?: string } | null>(null)
  const latestPick = useRef<PlaceSuggestion>(null)
  const suggestions = useSuggestions(typed, (text) => findPlaces(text, search))

  // A place that comes from outside shows at once, whatever was typed here.
  const placeId = location?.google_place_id
  const [shownId, setShownId] = useState(placeId)
  if (placeId !== shownId) {
    setShownId(placeId)
    setTyped(null)
    setPicked(null)
  }

  const pick = (suggestion: PlaceSuggestion | null) => {
    latestPick.current = suggestion
    setPicked(suggestion && { name: suggestion.description })
  }

  const handleChange = (text: string) => {
    pick(null)
    setTyped(text)
    if (!text) changeLocation?.(null)
  }

  const handlePick = (suggestion: PlaceSuggestion) => {
    pick(suggestion)
    setTyped(null)
    const isLocated = locate(suggestion)
    onPick?.(isLocated)
  }

  const locate = async (suggestion: PlaceSuggestion) => {
    const details = await getPlaceDetails(suggestion.place_id, search)
    if (latestPick.current !== suggestion) return true
    if (details) changeLocation?.(getGooglePlace(suggestion, details))
    setPicked((current) => (details ? null : current && {}))
    return Boolean(details)
  }

  const handleBlur = () => {
    setTyped(null)
    onBlur?.()
  }

  const { active, field, list } = useSuggestionKeys(suggestions, {
    onPick: handlePick,
    onClose: () => setTyped(null),
  })

  return (
    <View style={styles.field}>
      <InputField
        {...field}
        placeholder={t('fields.location')}
        value={typed ?? picked?.name ?? location?.name}
        error={picked && !picked.name ? t('streams.search.sorry_error') : undefined}
        selectTextOnFocus
        blurOnSubmit={false}
        onChange={handleChange}
        onFocus={onFocus}
        onBlur={handleBlur}
        onSubmitEditing={() => active && handlePick(active)}
      />
      {suggestions.length > 0 && (
        <Suggestions {...list} items={suggestions.map(({ description }) => description)} />
      )}
    </View>
  )
}

/** Asks for places in the person's language. */
export default connect(({ settings }) => ({ language: settings.locale?.fullCode }))(LocationField)

const styles = StyleSheet.create({ field: { zIndex: 1 } })
