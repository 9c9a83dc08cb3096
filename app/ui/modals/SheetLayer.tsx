import { pull } from 'es-toolkit'
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react'
import { KeyboardAvoidingView, Modal, Platform, StyleSheet } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useIsFocused } from '../../core/navigation/focus'
import type { SheetLayerProps } from './Sheet.types'

/** Where a sheet and its backdrop are drawn. */
export function SheetLayer({ coverScreen, isModal, label, onBack, children }: SheetLayerProps) {
  const { left, right } = useSafeAreaInsets()
  const layer = (
    <KeyboardAvoidingView
      accessibilityLabel={label}
      accessibilityViewIsModal={isModal}
      behavior="padding"
      pointerEvents="box-none"
      // Within a screen, the navigator has already applied the safe area.
      style={[styles.layer, coverScreen && { paddingLeft: left, paddingRight: right }]}
      onAccessibilityEscape={isModal ? onBack : undefined}
    >
      {children}
    </KeyboardAvoidingView>
  )
  return coverScreen ? <Cover onBack={onBack}>{layer}</Cover> : layer
}

function Cover({ onBack, children }: { onBack: () => void; children: ReactNode }) {
  const hasTurn = useTurn()
  const [queue] = useState<Turn[]>([])
  if (!hasTurn) return null
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      supportedOrientations={['portrait', 'landscape']}
      onRequestClose={onBack}
    >
      <GestureHandlerRootView>
        <Queue.Provider value={queue}>{children}</Queue.Provider>
      </GestureHandlerRootView>
    </Modal>
  )
}

type Turn = () => void

/**
 * The queue of modals over one parent: the first is shown, and the others wait until it has gone, because iOS would
 * never show a second one. A modal has a queue of its own for the sheets within it. Those of a covered screen join when
 * it shows: iOS doesn't show them before, and they would hold up all others.
 */
const Queue = createContext<Turn[]>([])

function useTurn() {
  const queue = useContext(Queue)
  const [hasTurn, setHasTurn] = useState(false)
  // What an iPhone shows already stays, and stays first, whatever comes over its screen. Android takes it away with the
  // screen, and there it must not hold up the sheets of the next one.
  const isDue = useIsFocused() || (hasTurn && Platform.OS === 'ios')
  useEffect(() => {
    if (!isDue) return
    const begin = () => setHasTurn(true)
    if (queue.push(begin) === 1) begin()
    return () => {
      const wasFirst = queue[0] === begin
      pull(queue, [begin])
      if (wasFirst) queue[0]?.()
    }
  }, [queue, isDue])
  return hasTurn
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, zIndex: 10 } })
