import { useCallback, useLayoutEffect, useRef, useState } from 'react'
import { OpenSheet } from './OpenSheet'
import type { SheetProps } from './Sheet.types'

type Props = Omit<SheetProps, 'onClosed'> & Partial<Pick<SheetProps, 'onClosed'>>

/** A box that comes from the bottom, over a screen or over everything. */
export function Sheet({ isOpen, onClosed, ...props }: Props) {
  const [wasOpen, setWasOpen] = useState(false)
  const [isDrawn, setIsDrawn] = useState(false)
  // One that was closed by hand stays so until its owner opens it anew.
  if (isOpen !== wasOpen) {
    setWasOpen(isOpen)
    if (isOpen) setIsDrawn(true)
  }

  const report = useRef(onClosed)
  // Before the sheet itself hears that it is to close, and may have closed at once.
  useLayoutEffect(() => {
    report.current = onClosed
  })
  const handleClosed = useCallback(() => {
    setIsDrawn(false)
    report.current?.()
  }, [])

  return isDrawn && <OpenSheet {...props} isOpen={isOpen} onClosed={handleClosed} />
}
