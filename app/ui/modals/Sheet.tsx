import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { GestureDetector, type PanGesture } from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import { useBackPress } from '../../core/navigation/focus'
import { useTranslation } from '../../core/texts/translation'
import { leaving, SheetLayer } from './SheetLayer'
import { type SheetMotion, useSheetMotion } from './useSheetMotion'

export type SheetHandle = { close: () => void }

export type SheetProps = SheetMotion & {
  isOpen: boolean
  /** Called after each closing, whoever caused it. */
  onClosed?: () => void
  /** Lies behind the sheet. A press on it closes the sheet, and so does a step back. */
  backdrop?: ReactNode
  coverScreen?: boolean
  /** What screen readers call the sheet, if not by its first heading. */
  label?: string
  ref?: React.Ref<SheetHandle>
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

const GestureContext = createContext<PanGesture | undefined>(undefined)

/** The gesture that drags the sheet around a component, for gestures that must get along with it. */
export const useSheetGesture = () => useContext(GestureContext)

/** A box that comes from the bottom, over a screen or over everything. */
export function Sheet({ isOpen, onClosed, ...props }: SheetProps) {
  const [wasOpen, setWasOpen] = useState(false)
  const [isDrawn, setIsDrawn] = useState(false)
  // One that was closed by hand stays so until its owner opens it anew.
  if (isOpen !== wasOpen) {
    setWasOpen(isOpen)
    if (isOpen) setIsDrawn(true)
  }

  const report = useRef(onClosed)
  useEffect(() => {
    report.current = onClosed
  })
  const handleClosed = useCallback(() => {
    setIsDrawn(false)
    report.current?.()
  }, [])

  return isDrawn && <OpenSheet {...props} isOpen={isOpen} onClosed={handleClosed} />
}

function OpenSheet({
  isOpen,
  onClosed,
  backdrop,
  coverScreen = false,
  label,
  ref,
  style,
  children,
  ...options
}: SheetProps & { onClosed: () => void }) {
  const { pan, close, ...motion } = useSheetMotion({ ...options, isOpen, onClosed })
  useImperativeHandle(ref, () => ({ close: () => close() }), [close])

  return (
    <SheetLayer
      coverScreen={coverScreen}
      isModal={backdrop !== undefined}
      label={label}
      wasDragged={motion.wasDragged}
      onBack={() => backdrop !== undefined && close()}
      onReveal={motion.expand}
    >
      {backdrop !== undefined && (
        <Animated.View
          exiting={isOpen ? leaving.backdrop : undefined}
          style={StyleSheet.absoluteFill}
        >
          <Animated.View style={[StyleSheet.absoluteFill, motion.backdropStyle]}>
            <Backdrop onPress={close}>{backdrop}</Backdrop>
          </Animated.View>
        </Animated.View>
      )}
      {/* Around all the room: in a browser a gesture loses a finger that leaves its box before it has begun. */}
      <GestureDetector gesture={pan}>
        <View
          collapsable={false}
          pointerEvents="box-none"
          style={styles.layer}
          onLayout={motion.measureLayer}
        >
          <Animated.View
            exiting={isOpen ? leaving.sheet : undefined}
            style={[style, motion.sheetStyle]}
            onLayout={motion.measureSheet}
          >
            <GestureContext.Provider value={pan}>{children}</GestureContext.Provider>
          </Animated.View>
        </View>
      </GestureDetector>
    </SheetLayer>
  )
}

function Backdrop({ onPress, children }: { onPress: () => void; children: ReactNode }) {
  const t = useTranslation()
  const latest = useRef(onPress)
  useEffect(() => {
    latest.current = onPress
  })
  // Always the same listener: a new one would be asked before those of sheets that opened since.
  useBackPress(
    useCallback(() => {
      latest.current()
      return true
    }, []),
  )
  return (
    <Pressable
      accessibilityLabel={t('common.close')}
      accessibilityRole="button"
      style={StyleSheet.absoluteFill}
      onPress={() => onPress()}
    >
      {children}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
})
