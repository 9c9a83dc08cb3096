import { type ReactNode, useRef } from 'react'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { Button } from '../buttons/Button'
import { Icon } from '../Icon'
import { fieldStyles } from '../theme/fields'
import { MINIMUM_FONT_SCALE } from '../theme/typography'
import { units } from '../theme/units'

type Props = {
  label: string
  value?: boolean
  /** Called when the row is pressed. The owner toggles `value`. */
  onChange?: () => void
  disabled?: boolean
  darkMode?: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** A second press within this time, in milliseconds, is ignored. */
const MIN_PRESS_INTERVAL = 200

/** A row that is on or off. */
export function CheckboxField({
  label,
  value = false,
  onChange,
  disabled = false,
  darkMode = false,
  style,
  children,
}: Props) {
  const lastPress = useRef(Number.NEGATIVE_INFINITY)
  const handlePress = () => {
    const now = Date.now()
    if (now - lastPress.current > MIN_PRESS_INTERVAL) onChange?.()
    lastPress.current = now
  }
  return (
    <View
      style={[
        fieldStyles.baseCheckbox,
        darkMode && fieldStyles.baseDarkMode,
        disabled && fieldStyles.isDisabled,
        style,
      ]}
    >
      <Button
        accessibilityRole="checkbox"
        accessibilityLabel={label}
        aria-checked={value}
        disabled={disabled}
        onPress={handlePress}
        style={fieldStyles.inputWrapCheckbox}
      >
        <Text
          numberOfLines={3}
          adjustsFontSizeToFit
          minimumFontScale={MINIMUM_FONT_SCALE}
          style={[fieldStyles.labelTextCheckbox, styles.label]}
        >
          {label}
        </Text>
        <Icon name={value ? 'tickPlain' : 'close'} size={units.size.icon.tiny} />
      </Button>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ label: { flex: 1, paddingRight: 2 * units.spacing } })
