import type { CSSProperties } from 'react'
import { useImperativeHandle, useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Backdrop } from './Backdrop'
import type * as phone from './OpenSheet'
import { SheetLayer } from './SheetLayer'
import { createSheetMotion } from './sheetMotion.web'

/** Doesn't use the phones' packages for gestures and animations: loading them would delay the first sheet. */
export const OpenSheet: typeof phone.OpenSheet = ({
  backdrop,
  isHeld = false,
  coverScreen,
  label,
  ref,
  style,
  children,
  ...options
}) => {
  const [{ attach, update, close }] = useState(() => createSheetMotion(options))
  useLayoutEffect(() => update(isHeld ? { ...options, swipeToClose: false } : options))
  useImperativeHandle(ref, () => ({ close }), [close])

  const leave = () => {
    if (!isHeld) close()
  }

  const isModal = backdrop !== undefined
  return (
    <SheetLayer
      coverScreen={coverScreen}
      isModal={isModal}
      label={label}
      onBack={() => isModal && leave()}
    >
      <div style={shade}>{isModal && <Backdrop onPress={leave}>{backdrop}</Backdrop>}</div>
      <div ref={attach} style={room}>
        <View style={[styles.sheet, style]}>{children}</View>
      </div>
    </SheetLayer>
  )
}

const styles = StyleSheet.create({ sheet: { pointerEvents: 'auto' } })

const shade: CSSProperties = { position: 'absolute', inset: 0, willChange: 'opacity' }
const room: CSSProperties = {
  position: 'relative',
  display: 'flex',
  flex: 1,
  flexDirection: 'column',
  alignItems: 'center',
  justifyContent: 'flex-end',
  minHeight: 0,
  pointerEvents: 'none',
  touchAction: 'none',
  userSelect: 'none',
  WebkitUserSelect: 'none',
}
