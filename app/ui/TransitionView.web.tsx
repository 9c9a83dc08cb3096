import type { ComponentProps } from 'react'
import { View, type ViewStyle } from 'react-native'
import type * as phone from './TransitionView'

export function TransitionView({
  to,
  duration,
  delay = 0,
  style,
  ...props
}: ComponentProps<typeof phone.TransitionView>) {
  const motion: ViewStyle & Readonly<Record<`transition${string}`, string>> = {
    transitionProperty: 'opacity, transform, width',
    transitionDuration: `${duration}ms`,
    transitionDelay: `${delay}ms`,
  }
  return <View {...props} style={[style, to, motion]} />
}
