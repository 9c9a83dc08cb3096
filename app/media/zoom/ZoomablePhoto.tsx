import { Image } from 'expo-image'
import { useEffect, useMemo } from 'react'
import { Platform, StyleSheet, useWindowDimensions } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import Animated, {
  measure,
  useAnimatedReaction,
  useAnimatedRef,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { colors } from '../../core/colors'
import { usePictureRetry } from '../../ui/usePictureRetry'
import type { ZoomablePhotoProps } from './ZoomablePhoto.types'
import { atRest, fit, scaleAt, settle, TAPPED_SCALE, type Zoom } from './zoom'

const isAndroid = Platform.OS === 'android'

/** A photo that fills the view around it, and the whole window while it is zoomed. */
export function ZoomablePhoto({
  uri,
  preview,
  label,
  size,
  isZoomed,
  onZoomSet,
  onZoomReset,
  onMissing,
  maximumZoomScale = 5,
}: ZoomablePhotoProps) {
  const window = useWindowDimensions()
  const frame = useAnimatedRef<Animated.View>()
  const zoom = useSharedValue(atRest)
  const start = useSharedValue({ zoom: atRest, x: 0, y: 0 })
  const place = useSharedValue({ x: 0, y: 0, width: 1, height: 1 })
  /** What the gestures have decided. The scale doesn't tell: a photo that returns to its place is still large. */
  const isLarge = useSharedValue(false)

  const gesture = useMemo(() => {
    const find = () => {
      'worklet'
      const found = measure(frame)
      if (found)
        place.value = { x: found.pageX, y: found.pageY, width: found.width, height: found.height }
    }
    const toPoint = (x: number, y: number) => {
      'worklet'
      return { x: x - place.value.width / 2, y: y - place.value.height / 2 }
    }
    const rest = (next: Zoom) => {
      'worklet'
      const { x, y, width, height } = place.value
      const middle = { x: (window.width - width) / 2 - x, y: (window.height - height) / 2 - y }
      const photo = fit(size, { width, height })
      const held = settle(next, { photo, window, middle, maximum: maximumZoomScale })
      zoom.value = withTiming(held, { duration: DURATION })
      isLarge.value = held.scale > 1
    }

    const pinch = Gesture.Pinch()
      // Android waits until the fingers are farther apart, but scrolls the page before.
      .onTouchesMove(({ numberOfTouches }, own) => {
        if (isAndroid && numberOfTouches > 1) own.activate()
      })
      .onStart(({ focalX, focalY }) => {
        find()
        start.value = { zoom: zoom.value, ...toPoint(focalX, focalY) }
      })
      .onUpdate(({ scale, focalX, focalY }) => {
        const { zoom: from, x, y } = start.value
        const now = toPoint(focalX, focalY)
        const scaled = scaleAt(from, from.scale * scale, { x, y })
        zoom.value = { ...scaled, x: scaled.x + now.x - x, y: scaled.y + now.y - y }
        if (scaled.scale > 1) isLarge.value = true
      })
      .onEnd(() => rest(zoom.value))
    // While the photo isn't zoomed, one finger scrolls the page.
    const pan = Gesture.Pan()
      .enabled(isZoomed)
      .maxPointers(1)
      .onStart(() => {
        start.value = { zoom: zoom.value, x: 0, y: 0 }
      })
      .onUpdate(({ translationX, translationY }) => {
        const { zoom: from } = start.value
        zoom.value = { ...from, x: from.x + translationX, y: from.y + translationY }
      })
      .onEnd(() => rest(zoom.value))
    const doubleTap = Gesture.Tap()
      .numberOfTaps(2)
      .onEnd(({ x, y }) => {
        find()
        rest(isZoomed ? atRest : scaleAt(atRest, TAPPED_SCALE, toPoint(x, y)))
      })
    return Gesture.Exclusive(Gesture.Simultaneous(pinch, pan), doubleTap)
  }, [frame, zoom, start, place, isLarge, window, size, isZoomed, maximumZoomScale])

  useAnimatedReaction(
    () => isLarge.value,
    (isNow, wasLarge) => {
      if (isNow !== Boolean(wasLarge)) scheduleOnRN(isNow ? onZoomSet : onZoomReset)
    },
    [onZoomSet, onZoomReset],
  )
  useEffect(() => {
    if (isZoomed) return
    isLarge.value = false
    zoom.value = withTiming(atRest, { duration: DURATION })
  }, [isZoomed, isLarge, zoom])

  const photoStyle = useAnimatedStyle(() => ({
    transform: [
      { translateX: zoom.value.x },
      { translateY: zoom.value.y },
      { scale: zoom.value.scale },
    ],
  }))
  const backdropStyle = useAnimatedStyle(() => ({
    left: -place.value.x,
    top: -place.value.y,
    opacity: Math.min(1, Math.max(0, (zoom.value.scale - 1) * 4)),
  }))

  const { image, retryLater } = usePictureRetry(uri)
  const handleError = () => {
    onMissing?.(true)
    retryLater()
  }

  return (
    <GestureDetector gesture={gesture}>
      <Animated.View ref={frame} collapsable={false} style={StyleSheet.absoluteFill}>
        <Animated.View
          pointerEvents={isZoomed ? 'auto' : 'none'}
          style={[styles.backdrop, window, backdropStyle]}
        />
        <Animated.View style={[StyleSheet.absoluteFill, photoStyle]}>
          <Image
            ref={image}
            source={uri}
            placeholder={preview}
            placeholderContentFit="contain"
            contentFit="contain"
            transition={400}
            onError={handleError}
            onLoad={() => onMissing?.(false)}
            accessible
            accessibilityLabel={label}
            style={StyleSheet.absoluteFill}
          />
        </Animated.View>
      </Animated.View>
    </GestureDetector>
  )
}

const DURATION = 250

const styles = StyleSheet.create({
  /** Hides the page behind a zoomed photo, and blocks its buttons. */
  backdrop: { position: 'absolute', backgroundColor: colors.neutralBlack },
})
