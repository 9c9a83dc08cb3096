/*
 * Draws a search term as a text button and passes its props to `executeSearch` on a press. The
 * search handlers among them come from `connectLink`, so callers supply only the term and its
 * context.
 */
import type { StyleProp, TextStyle, ViewStyle } from 'react-native'
import { connectLink } from '../../state/search/connectSearch'
import { TextButton } from '../../ui/buttons/TextButton'
import type { ButtonSize, ButtonVariant } from '../../ui/theme/buttons'
import { executeSearch, type SearchProps } from './executeSearch'

type Props = SearchProps & {
  /**
   * Changes the label alone: with the prefix '#', the term 'sky' reads '#sky' but still searches
   * for 'sky'.
   */
  prefix?: string
  size?: ButtonSize
  variant?: ButtonVariant
  style?: StyleProp<ViewStyle>
  wrapStyle?: StyleProp<ViewStyle>
  labelStyle?: StyleProp<TextStyle>
}

/** A search term as a button. */
const SearchButton = ({ prefix = '', size = 'small', variant = 'tag', ...props }: Props) => (
  <TextButton
    label={prefix + props.term}
    labelStyle={props.labelStyle}
    size={size}
    variant={variant}
    style={props.style}
    wrapStyle={props.wrapStyle}
    onPress={() => executeSearch(props)}
  />
)

export default connectLink(SearchButton)
