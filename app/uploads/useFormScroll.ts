import { useCallback, useRef } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView, View } from 'react-native'
import { units } from '../ui/theme/units'

/** How far a raised field is from the top of the window. */
const TOP = 2 * units.size.header

/** `raise` scrolls a field upwards, so that the keyboard leaves room for its suggestions. */
export function useFormScroll() {
  const ref = useRef<ScrollView>(null)
  const offset = useRef(0)
  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y
  }
  const raise = (field: View) =>
    field.measureInWindow((_, y) => ref.current?.scrollTo({ y: offset.current + y - TOP }))
  const scrollToTop = useCallback(() => ref.current?.scrollTo({ y: 0, animated: false }), [])
  return { scroll: { ref, onScroll: handleScroll, scrollEventThrottle: 16 }, raise, scrollToTop }
}
