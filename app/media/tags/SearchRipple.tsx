import type { ReactNode } from 'react'
import { Keyboard, type StyleProp, View, type ViewStyle } from 'react-native'
import { connectLink } from '../../state/search/connectSearch'
import { Ripple } from '../../ui/Ripple'
import { executeSearch, type SearchProps } from './executeSearch'

type Props = SearchProps & { style?: StyleProp<ViewStyle>; children?: ReactNode }

/** Makes what it holds, such as a suggestion or a picture, search for a term. */
function SearchRipple({ style, children, ...props }: Props) {
  const handlePress = () => {
    executeSearch(props)
    Keyboard.dismiss()
  }
  return (
    <Ripple onPress={handlePress}>
      <View style={style}>{children}</View>
    </Ripple>
  )
}

export default connectLink(SearchRipple)
