import { Children, cloneElement, isValidElement, type ReactNode } from 'react'
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native'
import {
  dialogActionsStyles,
  dialogBodyStyles,
  dialogHeaderStyles,
  dialogStyles,
} from './theme/dialogs'

type Props<Style> = {
  style?: StyleProp<Style>
  /** The name of an entry in the theme's styles for dialogs. */
  variant?: string
  children?: ReactNode
}

const getLook = <Style,>(sheet: { base: Style }, variant: string): Style[] => {
  const entry = Object.entries<Style>(sheet).find(([name]) => name === variant)
  return entry ? [sheet.base, entry[1]] : [sheet.base]
}

/** A card with a headline, a body and actions. The parts take their variant from it. */
export const Dialog = ({ style, variant = 'default', children }: Props<ViewStyle>) => (
  <View style={[getLook<ViewStyle>(dialogStyles, variant), style]}>
    {Children.map(children, (child) =>
      isValidElement<Props<never>>(child) ? cloneElement(child, { variant }) : null,
    )}
  </View>
)

export const DialogHeader = ({ style, variant = 'default', children }: Props<TextStyle>) => (
  <Text accessibilityRole="header" style={[getLook<TextStyle>(dialogHeaderStyles, variant), style]}>
    {children}
  </Text>
)

export const DialogBody = ({ style, variant = 'default', children }: Props<ViewStyle>) => (
  <View style={[getLook<ViewStyle>(dialogBodyStyles, variant), style]}>{children}</View>
)

export const DialogActions = ({ style, variant = 'default', children }: Props<ViewStyle>) => (
  <View style={[getLook<ViewStyle>(dialogActionsStyles, variant), style]}>{children}</View>
)
