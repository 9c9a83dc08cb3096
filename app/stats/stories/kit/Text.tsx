import { Text as GrowingText, type TextProps } from 'react-native'

/** The text of a story's pages. They are pictures of a fixed shape: letters that grew would lie over each other. */
export const Text = (props: TextProps) => <GrowingText allowFontScaling={false} {...props} />
