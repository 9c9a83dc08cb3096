/*
 * Draws a picture with a title over a `SearchRipple`, which does the searching. The title doubles
 * as the search term, and the remaining props only describe the search for the statistics.
 */
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native'
import { Picture } from '../../ui/Picture'
import { getTags } from '../../ui/theme/tags'
import { useWindow } from '../../ui/theme/useWindow'
import type { SearchProps } from './executeSearch'
import SearchRipple from './SearchRipple'

/**
 * `historyShouldClearOnSubmit` is not among these props, so a press adds to the search history
 * without removing the last entry.
 */
type Props = Pick<SearchProps, 'trackingLabel' | 'vertical'> & {
  /** The text of the tile, and the term that a press searches for. */
  title: string
  image: string
  /**
   * Applies to the outer frame, while `innerStyle` reaches the view inside the pressable.
   */
  style?: StyleProp<ViewStyle>
  innerStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/** A search term with a picture. */
export function Tag({ title, image, style, innerStyle, textStyle, ...search }: Props) {
  const { tagStyles } = useWindow(getTags)
  return (
    <View style={[tagStyles.baseImage, style]}>
      <SearchRipple {...search} term={title} style={[tagStyles.inner, innerStyle]}>
        <View style={tagStyles.image}>
          <Picture uri={image} />
        </View>
        <Text numberOfLines={1} style={[tagStyles.text, textStyle]}>
          {title}
        </Text>
      </SearchRipple>
    </View>
  )
}
