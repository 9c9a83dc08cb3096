import { type Ref, useState } from 'react'
import type { LayoutChangeEvent, View, ViewProps } from 'react-native'

type Measured = Pick<ViewProps, 'onLayout'> & { ref?: Ref<View> }

/** How wide a view is, beginning with a guess. The view takes the props that come with it. */
export function useWidth(guess: number): readonly [number, Measured] {
  const [width, setWidth] = useState(guess)
  const handleLayout = ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width)
  return [width, { onLayout: handleLayout }]
}
