import { useState } from 'react'
import {
  type GestureResponderEvent,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native'
import { colors } from '../core/colors'
import { RippleCircle } from './RippleCircle'

export type RippleProps = Omit<PressableProps, 'style' | 'children'> & {
  rippleColor?: string
  /** Whether the ripple fades when the touch ends. Otherwise it stays. */
  rippleFades?: boolean
  style?: StyleProp<ViewStyle>
  children?: React.ReactNode
}

/** A pressable with a ripple: a circle that spreads from where it is touched. */
export function Ripple({
  rippleColor = colors.neutralBlack,
  rippleFades = true,
  style,
  children,
  onPressIn,
  ...props
}: RippleProps) {
  const [touch, setTouch] = useState({ count: 0, left: 0, top: 0 })
  const handlePressIn = (event: GestureResponderEvent) => {
    const { locationX, locationY } = event.nativeEvent
    // A press by the keyboard has no location.
    if (locationX !== undefined) {
      setTouch(({ count }) => ({
        count: count + 1,
        left: locationX - RADIUS,
        top: locationY - RADIUS,
      }))
    }
    onPressIn?.(event)
  }
  return (
    <Pressable
      accessibilityRole="button"
      {...props}
      style={[styles.box, style]}
      onPressIn={handlePressIn}
    >
      {children}
      {touch.count > 0 && (
        <RippleCircle
          key={touch.count}
          style={{
            ...circle,
            left: touch.left,
            top: touch.top,
            backgroundColor: rippleColor,
            opacity: rippleFades ? 0 : 0.3,
          }}
        />
      )}
    </Pressable>
  )
}

const RADIUS = 200

const circle = {
  position: 'absolute',
  width: 2 * RADIUS,
  height: 2 * RADIUS,
  borderRadius: RADIUS,
} as const

const styles = StyleSheet.create({ box: { overflow: 'hidden' } })
