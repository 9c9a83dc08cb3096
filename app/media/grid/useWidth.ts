import { type Ref, useState } from 'react'
import type { LayoutChangeEvent, View, ViewProps } from 'react-native'

type Measured = Pick<ViewProps, 'onLayout'> & { ref?: Ref<View> }

/** Returns the width of a view, at first a guess, and the props by which the view is measured. */
export function useWidth(guess: number): readonly [number, Measured] {
  const [width, setWidth] = useState(guess)
  const handleLayout = ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width)
  return [width, { onLayout: handleLayout }]
}
