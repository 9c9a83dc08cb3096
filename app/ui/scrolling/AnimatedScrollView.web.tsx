import { ScrollView, type ViewStyle } from 'react-native'
import { scrollBarWidth } from '../../platform/scrollBar'
import type * as phone from './AnimatedScrollView'
import { tellHold } from './tellHold.web'

/** Without a throttle, only the begin and the end of scrolling would be reported. */
export const AnimatedScrollView: typeof phone.AnimatedScrollView = ({
  onScrollBeginDrag,
  style,
  ...props
}) => (
  <ScrollView
    scrollEventThrottle={1}
    {...tellHold(onScrollBeginDrag)}
    {...props}
    style={[beside, style]}
  />
)

/**
 * Keeps the room of a scroll bar, which comes only with the content, and goes while scrolling is disabled. Chromium keeps
 * some also where bars are hidden.
 */
const beside: ViewStyle & { readonly scrollbarGutter?: string } = {
  scrollbarGutter: scrollBarWidth > 0 ? 'stable' : undefined,
}
