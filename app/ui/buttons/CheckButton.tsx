import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { colors } from '../../core/colors'
import { Icon } from '../Icon'
import { borderRadiusSmall, borderWidth } from '../theme/borders'
import { buttonStyles } from '../theme/buttons'
import { centered } from '../theme/centered'
import { units } from '../theme/units'
import { Bounce } from './Bounce'
import { Button, type ButtonProps } from './Button'

type Props = Omit<ButtonProps, 'style' | 'children'> & {
  /** What screen readers call the box. The visible label stands beside it. */
  label: string
  isChecked?: boolean
  size?: number
  innerColor?: string
  outerColor?: string
  wrapStyle?: StyleProp<ViewStyle>
}

/** A checkbox. Its owner draws the visible label beside it. */
export const CheckButton = ({
  label,
  isChecked = false,
  size = units.size.icon.default,
  innerColor = colors.blue,
  outerColor = colors.midGrey,
  wrapStyle,
  ...props
}: Props) => (
  <Button
    accessibilityRole="checkbox"
    accessibilityLabel={label}
    aria-checked={isChecked}
    {...props}
    style={[styles.wrap, wrapStyle, props.disabled && buttonStyles.disabled]}
  >
    <View style={[styles.box, { borderColor: outerColor, width: size, height: size }]}>
      {isChecked && (
        <Bounce style={styles.tick}>
          <Icon name="tickPlain" color={innerColor} size={units.size.icon.tiny} />
        </Bounce>
      )}
    </View>
  </Button>
)

const { spacing } = units

const styles = StyleSheet.create({
  /** Extends the touch area well beyond the box, mostly to its right, without moving anything around it. */
  wrap: {
    alignSelf: 'center',
    zIndex: 1,
    padding: 2 * spacing,
    margin: -2 * spacing,
    paddingRight: 6 * spacing,
    marginRight: -6 * spacing,
    paddingTop: 15,
    outlineOffset: -1.5 * spacing,
  },
  box: { ...centered, borderWidth, borderRadius: borderRadiusSmall },
  tick: centered,
})
