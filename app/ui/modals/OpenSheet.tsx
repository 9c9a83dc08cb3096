import { useImperativeHandle } from 'react'
import { StyleSheet, View } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import Animated, { FadeOut, SlideOutDown } from 'react-native-reanimated'
import { useSecondTap } from '../../platform/secondTap'
import { Backdrop } from './Backdrop'
import type { SheetProps } from './Sheet.types'
import { SheetLayer } from './SheetLayer'
import { SheetGesture } from './sheetGesture'
import { useSheetMotion } from './useSheetMotion'

/**
 * A sheet, mounted from its entrance until it has left. If its owner unmounts it while it is open, it still slides
 * away, but not with `coverScreen`: the next sheet would have to wait for that.
 */
export function OpenSheet({
  backdrop,
  isHeld = false,
  coverScreen,
  label,
  ref,
  style,
  children,
  ...options
}: SheetProps) {
  const manner = isHeld ? { ...options, swipeToClose: false } : options
  const { pan, close, ...motion } = useSheetMotion(manner)
  const { isOpen } = options
  const leave = () => {
    if (!isHeld) close()
  }
  useImperativeHandle(ref, () => ({ close: () => close() }), [close])
  const isSecondTap = useSecondTap()
  const slidesAway = isOpen && !coverScreen

  return (
    <SheetLayer
      coverScreen={coverScreen}
      isModal={backdrop !== undefined}
      label={label}
      onBack={() => backdrop !== undefined && leave()}
    >
      {backdrop !== undefined && (
        <Animated.View exiting={slidesAway ? FadeOut : undefined} style={StyleSheet.absoluteFill}>
          <Animated.View style={[StyleSheet.absoluteFill, motion.backdropStyle]}>
            <Backdrop onPress={leave}>{backdrop}</Backdrop>
          </Animated.View>
        </Animated.View>
      )}
      <GestureDetector gesture={pan}>
        <View
          collapsable={false}
          pointerEvents="box-none"
          style={styles.layer}
          onLayout={motion.measureLayer}
        >
          <Animated.View
            exiting={slidesAway ? SlideOutDown : undefined}
            style={[style, motion.sheetStyle]}
            onLayout={motion.measureSheet}
            // As the sheet rises, its buttons come under the finger that opened it. Such a touch still drags the sheet.
            onStartShouldSetResponderCapture={isSecondTap}
          >
            <SheetGesture.Provider value={pan}>{children}</SheetGesture.Provider>
          </Animated.View>
        </View>
      </GestureDetector>
    </SheetLayer>
  )
}

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
})
