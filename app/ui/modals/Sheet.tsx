import { useCallback, useLayoutEffect, useRef, useState } from 'react'
import { OpenSheet } from './OpenSheet'
import type { SheetProps } from './Sheet.types'

type Props = Omit<SheetProps, 'onClosed'> & Partial<Pick<SheetProps, 'onClosed'>>

/** A box that comes from the bottom, over a screen or over everything. */
export function Sheet({ isOpen, onClosed, ...props }: Props) {
  const [wasOpen, setWasOpen] = useState(false)
  const [isDrawn, setIsDrawn] = useState(false)
  const [opening, setOpening] = useState(0)
  // One that was closed by hand stays so until its owner opens it anew.
  if (isOpen !== wasOpen) {
    setWasOpen(isOpen)
    if (isOpen) {
      setIsDrawn(true)
      setOpening(opening + 1)
    }
  }

  const latest = useRef({ opening, onClosed })
  // Before the sheet itself hears that it is to close, and may have closed at once.
  useLayoutEffect(() => {
    latest.current = { opening, onClosed }
  })
  const handleClosed = useCallback(() => {
    // Phones report a closing late: the owner may have opened the sheet anew.
    if (latest.current.opening !== opening) return
    setIsDrawn(false)
    latest.current.onClosed?.()
  }, [opening])

  return isDrawn && <OpenSheet {...props} isOpen={isOpen} onClosed={handleClosed} />
}
