import { View } from 'react-native'
import type { Url } from '../core/api'
import { Picture } from '../ui/Picture'
import type { getCards } from '../ui/theme/cards'

/** Up to four pictures that fill the square of a medium card. */
export function drawCollage(
  pictures: readonly Url[],
  look: ReturnType<typeof getCards>['mediumCardStyle'],
) {
  const shown = pictures.slice(0, 4)
  const getSize = (place: number) => {
    if (shown.length === 1) return look.previewImageSolo
    const isWide = shown.length === 2 || (shown.length === 3 && place === 0)
    return isWide ? look.previewImageDuo : look.previewImage
  }
  return shown.map((uri, place) => (
    <View key={uri} style={getSize(place)}>
      <Picture uri={uri} />
    </View>
  ))
}
