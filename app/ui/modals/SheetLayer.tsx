import { KeyboardAvoidingView, Modal, StyleSheet } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import type { SheetLayerProps } from './Sheet.types'

/** Where a sheet and its backdrop are drawn. */
export function SheetLayer({ coverScreen, isModal, label, onBack, children }: SheetLayerProps) {
  const layer = (
    <KeyboardAvoidingView
      accessibilityLabel={label}
      accessibilityViewIsModal={isModal}
      behavior="padding"
      pointerEvents="box-none"
      style={styles.layer}
      onAccessibilityEscape={isModal ? onBack : undefined}
    >
      {children}
    </KeyboardAvoidingView>
  )
  if (!coverScreen) return layer
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      supportedOrientations={['portrait', 'landscape']}
      onRequestClose={onBack}
    >
      <GestureHandlerRootView>{layer}</GestureHandlerRootView>
    </Modal>
  )
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, zIndex: 10 } })
