import { View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import type { DragHandleProps } from './DragHandle.types'

/** An area in which vertical drags move something else. Its content can still scroll sideways. */
export function DragHandle({
  onBegin,
  onMove,
  onEnd,
  onWheel: _,
  children,
  ...props
}: DragHandleProps) {
  const pan = Gesture.Pan()
    .withTestId('handle')
    .runOnJS(true)
    .activeOffsetY([-10, 10])
    .failOffsetX([-15, 15])
    .onStart(onBegin)
    .onUpdate(({ translationY }) => onMove(translationY))
    .onEnd(({ velocityY }, isComplete) => onEnd(isComplete ? velocityY : 0))
  return (
    <GestureDetector gesture={pan}>
      <View {...props}>{children}</View>
    </GestureDetector>
  )
}
