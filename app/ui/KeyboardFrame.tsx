import { KeyboardAvoidingView, Platform, type StyleProp, type ViewStyle } from 'react-native'

export type KeyboardFrameProps = {
  /** For the one around all screens. */
  fillsWindow?: boolean
  style?: StyleProp<ViewStyle>
  children: React.ReactNode
}

/**
 * Keeps the foot of a screen above the keyboard. Android's window doesn't shrink for it: there one frame around all
 * screens makes room, and those within have nothing to add.
 */
export const KeyboardFrame = ({ fillsWindow = false, ...props }: KeyboardFrameProps) => (
  <KeyboardAvoidingView
    behavior="padding"
    enabled={fillsWindow || Platform.OS !== 'android'}
    {...props}
  />
)
