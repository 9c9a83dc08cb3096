import { upperFirst } from 'es-toolkit'
import { type StyleProp, Text, type TextStyle } from 'react-native'
import { connectLink } from '../../state/search/connectSearch'
import { Button, type ButtonProps } from '../../ui/buttons/Button'
import { buttonStyles } from '../../ui/theme/buttons'
import { font } from '../../ui/theme/typography'
import { executeSearch, type SearchProps } from './executeSearch'

type Props = SearchProps &
  Pick<ButtonProps, 'children' | 'disabled' | 'hitSlop' | 'style'> & {
    /** Shows the term with a capital first letter. The search takes it as it is. */
    capitalize?: boolean
    labelStyle?: StyleProp<TextStyle>
  }

/** A search term as a link of one line. Children follow the term in that line. */
const SearchLink = ({
  capitalize,
  children,
  disabled,
  hitSlop,
  labelStyle,
  style,
  ...props
}: Props) => (
  <Button
    accessibilityRole="link"
    {...{ disabled, hitSlop, style }}
    onPress={() => executeSearch(props)}
  >
    <Text
      numberOfLines={1}
      style={[font.bodyS, buttonStyles.link, disabled && buttonStyles.disabled, labelStyle]}
    >
      {capitalize ? upperFirst(props.term) : props.term}
      {children}
    </Text>
  </Button>
)

export default connectLink(SearchLink)
