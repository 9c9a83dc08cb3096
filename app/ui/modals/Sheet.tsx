import { useCallback, useLayoutEffect, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { OpenSheet } from './OpenSheet'
import type { SheetProps } from './Sheet.types'

type Props = Omit<SheetProps, 'onClosed'> & Partial<Pick<SheetProps, 'onClosed'>>

/** A bottom sheet, over one screen or over the whole app. */
export function Sheet({ isOpen, onClosed, style, ...props }: Props) {
  const [wasOpen, setWasOpen] = useState(false)
  const [isDrawn, setIsDrawn] = useState(false)
  const [opening, setOpening] = useState(0)
  // A sheet that the person has closed stays closed until its owner opens it again.
  if (isOpen !== wasOpen) {
    setWasOpen(isOpen)
    if (isOpen) {
      setIsDrawn(true)
      setOpening(opening + 1)
    }
  }

  const latest = useRef({ opening, onClosed })
  // A layout effect runs early enough: on phones `OpenSheet` may call `onClosed` as soon as its own effects run.
  useLayoutEffect(() => {
    latest.current = { opening, onClosed }
  })
  const handleClosed = useCallback(() => {
    // Phones report a closing late. The owner may have opened the sheet again by then.
    if (latest.current.opening !== opening) return
    setIsDrawn(false)
    latest.current.onClosed?.()
  }, [opening])

  return (
    isDrawn && (
      <OpenSheet
        {...props}
        isOpen={isOpen}
        onClosed={handleClosed}
        style={[style, !isOpen && styles.leaving]}
      />
    )
  )
}

/** A double press on a button that closes the sheet presses it once. */
const styles = StyleSheet.create({ leaving: { pointerEvents: 'none' } })
