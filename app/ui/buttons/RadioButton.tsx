import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { colors } from '../../core/colors'
import { buttonStyles } from '../theme/buttons'
import { centered } from '../theme/centered'
import { units } from '../theme/units'
import { Bounce } from './Bounce'
import { Button, type ButtonProps } from './Button'

type Props = Omit<ButtonProps, 'style' | 'children'> & {
  /** What screen readers call the option. The visible label stands beside it. */
  label: string
  isSelected?: boolean
  size?: number
  innerColor?: string
  outerColor?: string
  /** Keeps the ring in `outerColor` while it is selected. */
  customColors?: boolean
  wrapStyle?: StyleProp<ViewStyle>
}

/** One choice of several. Only the gallery shows it. */
export const RadioButton = ({
  label,
  isSelected = false,
  size = units.size.icon.small,
  innerColor = colors.primary,
  outerColor = colors.midGrey,
  customColors = false,
  wrapStyle,
  ...props
}: Props) => (
  <Button
    accessibilityRole="radio"
    accessibilityLabel={label}
    aria-checked={isSelected}
    {...props}
    style={[
      centered,
      wrapStyle,
      props.disabled && buttonStyles.disabled,
      {
        width: size * 1.7,
        height: size * 1.7,
        borderRadius: (size * 1.7) / 2,
        borderWidth: size * 0.2,
        borderColor: isSelected && !customColors ? innerColor : outerColor,
      },
    ]}
  >
    {isSelected && (
      <Bounce
        style={[
          styles.dot,
          { width: size, height: size, borderRadius: size / 2, backgroundColor: innerColor },
        ]}
      />
    )}
  </Button>
)

const styles = StyleSheet.create({ dot: { flexShrink: 0 } })
