import { KeyboardAvoidingView, Platform, type StyleProp, type ViewStyle } from 'react-native'

export type KeyboardFrameProps = {
  /** Only for the one frame around all screens. */
  fillsWindow?: boolean
  style?: StyleProp<ViewStyle>
  children: React.ReactNode
}

/**
 * Keeps the foot of a screen above the keyboard. Android's window doesn't shrink for the keyboard: one frame around all
 * screens makes room there, and the frames of single screens do nothing.
 */
export const KeyboardFrame = ({ fillsWindow = false, ...props }: KeyboardFrameProps) => (
  <KeyboardAvoidingView
    behavior="padding"
    enabled={fillsWindow || Platform.OS !== 'android'}
    {...props}
  />
)
