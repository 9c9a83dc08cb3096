import type { ReactElement, Ref } from 'react'
import type { ScrollView, ScrollViewProps } from 'react-native'
import Animated from 'react-native-reanimated'

/** Like `AnimatedList`, for what needs no list. */
export const AnimatedScrollView: (
  props: ScrollViewProps & { ref?: Ref<ScrollView> },
) => ReactElement = Animated.ScrollView
