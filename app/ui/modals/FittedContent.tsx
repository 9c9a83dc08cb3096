import { type ReactNode, useRef, useState } from 'react'
import {
  type LayoutChangeEvent,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native'
import { units } from '../theme/units'
import { useScroll } from './ScrollableModal'

/**
 * For a sheet that is only as high as its content: in a low window, or with large letters, the content scrolls. `scroll`
 * is for the sheet, and `content` for its `FittedContent`.
 */
export function useFittedScroll() {
  const { scroll, content } = useScroll()
  const heights = useRef({ room: Number.POSITIVE_INFINITY, content: 0 })
  // What fits doesn't scroll: a sheet with scrolling content takes a press that slips by a few points for a drag.
  const [isLong, setIsLong] = useState(false)
  const compare = () => setIsLong(heights.current.content > heights.current.room + 1)
  return {
    scroll: isLong ? scroll : undefined,
    content: {
      ref: content.setScrollRef,
      scrollEnabled: isLong,
      onScroll: content.onScroll,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
        heights.current.room = nativeEvent.layout.height
        compare()
      },
      onContentSizeChange: (_width: number, height: number) => {
        heights.current.content = height
        compare()
      },
    },
  }
}

type Props = {
  content: ReturnType<typeof useFittedScroll>['content']
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

export const FittedContent = ({ content, style, children }: Props) => (
  <ScrollView
    {...content}
    alwaysBounceVertical={false}
    keyboardShouldPersistTaps="handled"
    style={styles.room}
    contentContainerStyle={[styles.content, style]}
  >
    {children}
  </ScrollView>
)

/** Room for the focus rings of buttons, which the scroll view would clip. */
const RING = units.spacing / 2

const styles = StyleSheet.create({
  room: { margin: -RING },
  content: { padding: RING },
})
