import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native'
import {
  type ButtonSize,
  type ButtonVariant,
  buttonStyles,
  textButtonSizesText,
} from '../theme/buttons'
import { MINIMUM_FONT_SCALE } from '../theme/typography'

export type ButtonLabelProps = {
  label?: string
  labelStyle?: StyleProp<TextStyle>
  /** How many lines the label may take. */
  labelLineCount?: number
  /** Shrinks a long label a little before it is cut. */
  labelAdjustFontSizeToFit?: boolean
  /** A second text after the label. */
  labelSuffix?: string
  labelSuffixStyle?: StyleProp<TextStyle>
  evenSpacedLabel?: boolean
  leftText?: boolean
  allowFontScaling?: boolean
  variant?: ButtonVariant
  textSize?: ButtonSize
}

export function ButtonLabel({
  label,
  labelStyle,
  labelLineCount = 1,
  labelAdjustFontSizeToFit = false,
  labelSuffix,
  labelSuffixStyle,
  evenSpacedLabel = false,
  leftText = false,
  allowFontScaling,
  variant = 'default',
  textSize = 'default',
}: ButtonLabelProps) {
  const look = [
    styles.label,
    buttonStyles[variant],
    textButtonSizesText[textSize],
    leftText && [buttonStyles.text, styles.left],
  ]
  if (!labelSuffix) {
    return (
      <Text
        allowFontScaling={allowFontScaling}
        numberOfLines={labelLineCount}
        adjustsFontSizeToFit={labelAdjustFontSizeToFit}
        minimumFontScale={MINIMUM_FONT_SCALE}
        style={[look, labelStyle]}
      >
        {label}
      </Text>
    )
  }
  return (
    <View
      style={[
        buttonStyles.labelWithSuffix,
        evenSpacedLabel && buttonStyles.labelWithSuffixEvenSpaced,
      ]}
    >
      <Text numberOfLines={1} style={[look, evenSpacedLabel && styles.apart, labelStyle]}>
        {label}
      </Text>
      <Text numberOfLines={1} style={[look, labelSuffixStyle]}>
        {labelSuffix}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  label: { flexShrink: 1, textAlign: 'center' },
  left: { textAlign: 'left' },
  apart: { paddingRight: 50 },
})
