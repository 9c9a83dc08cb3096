import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { type Haptic, playHaptic } from '../../platform/haptics'
import { Icon, type IconName } from '../Icon'
import {
  type ButtonSize,
  buttonColors,
  buttonStyles,
  textButtonSizes,
  textButtonVariants,
} from '../theme/buttons'
import { units } from '../theme/units'
import { Button, type ButtonProps } from './Button'
import { ButtonLabel, type ButtonLabelProps } from './ButtonLabel'
import type { IconSize } from './IconButton'
import { ProgressOverlay } from './ProgressOverlay'

export type TextButtonProps = Omit<ButtonProps, 'children'> &
  ButtonLabelProps & {
    size?: ButtonSize
    icon?: IconName
    /** On which side of the label the icon stands. */
    iconRight?: boolean
    iconSize?: IconSize
    iconColor?: string
    iconStyle?: StyleProp<ViewStyle>
    fullWidth?: boolean
    /** Shows a spinner instead of the label, and ignores presses. */
    loading?: boolean
    haptic?: Haptic
    /** For the outer box, which takes the press. `style` is for the inner one, which is visible. */
    wrapStyle?: StyleProp<ViewStyle>
  }

export function TextButton({
  label,
  labelStyle,
  labelLineCount,
  labelAdjustFontSizeToFit,
  labelSuffix,
  labelSuffixStyle,
  evenSpacedLabel,
  allowFontScaling,
  leftText = false,
  variant = 'default',
  size = 'default',
  textSize = size,
  icon,
  iconRight = true,
  iconSize = size === 'tiny' ? 'default' : 'small',
  iconColor = buttonColors[variant],
  iconStyle,
  fullWidth = false,
  disabled = false,
  loading = false,
  haptic,
  style,
  wrapStyle,
  onPress,
  ...props
}: TextButtonProps) {
  const handlePress = (event: GestureResponderEvent) => {
    if (loading) return
    if (haptic) playHaptic(haptic)
    onPress?.(event)
  }
  const hidden = loading && styles.hidden
  const drawIcon = (boxStyle: StyleProp<ViewStyle>) =>
    icon && (
      <Icon
        name={icon}
        size={units.size.icon[iconSize]}
        color={iconColor}
        style={[boxStyle, hidden]}
      />
    )

  return (
    <Button
      aria-busy={loading}
      {...props}
      disabled={disabled}
      onPress={handlePress}
      style={[styles.touchable, fullWidth && buttonStyles.fullWidth, wrapStyle]}
    >
      <View
        style={[
          buttonStyles.base,
          textButtonVariants[variant],
          textButtonSizes[size],
          size === 'tiny' && styles.open,
          fullWidth && buttonStyles.fullWidth,
          leftText && buttonStyles.leftText,
          disabled && buttonStyles.disabled,
          style,
        ]}
      >
        <ProgressOverlay visible={loading} color={buttonStyles[variant].color} />
        {!iconRight && drawIcon(iconStyle && [buttonStyles.iconRight, iconStyle])}
        <ButtonLabel
          label={label}
          labelStyle={[labelStyle, hidden]}
          labelLineCount={labelLineCount}
          labelAdjustFontSizeToFit={labelAdjustFontSizeToFit}
          labelSuffix={labelSuffix}
          labelSuffixStyle={[labelSuffixStyle, hidden]}
          evenSpacedLabel={evenSpacedLabel}
          allowFontScaling={allowFontScaling}
          leftText={leftText}
          variant={variant}
          textSize={textSize}
        />
        {iconRight && drawIcon([buttonStyles.iconRight, iconStyle, label === '' && styles.alone])}
      </View>
    </Button>
  )
}

const styles = StyleSheet.create({
  /** The focus outline gets the same corners as the visible button. */
  touchable: { borderRadius: units.buttonBorderRadius },
  /** The button is lower than its icon, which must not be clipped. */
  open: { overflow: 'visible' },
  alone: { marginLeft: 0 },
  hidden: { opacity: 0 },
})
