import { useLayoutEffect, useRef, useState } from 'react'
import type { LayoutChangeEvent, View } from 'react-native'

/**
 * The height of a view, known before the first frame: the layout event comes after it. Where nothing can be measured
 * sooner, as in tests, that event is enough, and `first` stands for the height until then.
 */
export function useHeight(first: number) {
  const [height, setHeight] = useState(first)
  const ref = useRef<View>(null)
  useLayoutEffect(() => {
    const measured = ref.current?.getBoundingClientRect?.().height
    if (measured) setHeight(measured)
  }, [])
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height)
  return { height, measured: { ref, onLayout } }
}
