import type { ReactNode } from 'react'
import { Keyboard, type StyleProp, View, type ViewStyle } from 'react-native'
import { connectLink } from '../../state/search/connectSearch'
import { Ripple, type RippleProps } from '../../ui/Ripple'
import { executeSearch, type SearchProps } from './executeSearch'

type Props = SearchProps & {
  /** Props of the `Ripple` itself, such as its accessibility label. */
  ripple?: Omit<RippleProps, 'onPress' | 'children'>
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** A pressable around a suggestion, a picture or the like, which searches for a term. */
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
