import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import Animated, { BounceIn } from 'react-native-reanimated'

type Props = { style?: StyleProp<ViewStyle>; children?: ReactNode }

const entrance = BounceIn.duration(400)

/** Enters with a bounce. */
export const Bounce = (props: Props) => <Animated.View {...props} entering={entrance} />
