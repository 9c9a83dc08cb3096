import type { ReactElement, Ref } from 'react'
import type { ScrollView, ScrollViewProps } from 'react-native'
import Animated from 'react-native-reanimated'

type Props = Omit<ScrollViewProps, 'onScrollBeginDrag'> & {
  ref?: Ref<ScrollView>
  /** Called when a person, and not the app, begins to scroll the view. */
  onScrollBeginDrag?: () => void
}

/** Like `AnimatedList`, for what needs no list. */
export const AnimatedScrollView: (props: Props) => ReactElement = Animated.ScrollView
