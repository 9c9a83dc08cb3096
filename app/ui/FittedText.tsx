import { Text, type TextProps } from 'react-native'

/** One line that becomes smaller where it would not fit. */
export const FittedText = (props: TextProps) => (
  <Text {...props} numberOfLines={1} adjustsFontSizeToFit />
)
