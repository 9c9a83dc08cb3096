import type { ViewProps, ViewStyle } from 'react-native'
import Animated from 'react-native-reanimated'

type Props = ViewProps & {
  to: Pick<ViewStyle, 'opacity' | 'transform' | 'width'>
  /** Milliseconds. */
  duration: number
  delay?: number
}

/** Changes of `to` are transitions, as in CSS. */
export const TransitionView = ({ to, duration, delay = 0, style, ...props }: Props) => (
  <Animated.View
    {...props}
    style={[
      style,
      to,
      {
        transitionProperty: ['opacity', 'transform', 'width'],
        transitionDuration: duration,
        transitionDelay: delay,
      },
    ]}
  />
)
