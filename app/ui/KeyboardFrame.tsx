import { KeyboardAvoidingView, type StyleProp, type ViewStyle } from 'react-native'

export type KeyboardFrameProps = { style?: StyleProp<ViewStyle>; children: React.ReactNode }

/** Keeps the foot of a screen above the keyboard. */
export const KeyboardFrame = (props: KeyboardFrameProps) => (
  <KeyboardAvoidingView behavior="padding" {...props} />
)
