import type { ReactNode } from 'react'
import { Keyboard, type StyleProp, View, type ViewStyle } from 'react-native'
import { connectLink } from '../../state/search/connectSearch'
import { Ripple, type RippleProps } from '../../ui/Ripple'
import { executeSearch, type SearchProps } from './executeSearch'

type Props = SearchProps & {
  /** For the touchable itself, such as what screen readers tell of it. */
  ripple?: Omit<RippleProps, 'onPress' | 'children'>
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Makes what it holds, such as a suggestion or a picture, search for a term. */
function SearchRipple({ ripple, style, children, ...props }: Props) {
  const handlePress = () => {
    executeSearch(props)
    Keyboard.dismiss()
  }
  return (
    <Ripple {...ripple} onPress={handlePress}>
      <View style={style}>{children}</View>
    </Ripple>
  )
}

export default connectLink(SearchRipple)
