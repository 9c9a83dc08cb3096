import { type CSSProperties, useEffect, useId, useLayoutEffect, useRef, useState } from 'react'
import { leaveBehind } from './leaveBehind'
import type * as phone from './SheetLayer'

/** `leaveBehind` sees to it. */
export const leaving: typeof phone.leaving = {}

/**
 * A dialog of the browser. One that covers the screen lies in the page's top layer, and all else is out of reach;
 * the other lies in its screen, and only what it covers there is.
 */
export const SheetLayer: typeof phone.SheetLayer = ({
  coverScreen,
  isModal,
  label,
  wasDragged,
  onBack,
  onReveal,
  children,
}) => {
  const layer = useRef<HTMLDialogElement>(null)
  const [opener] = useState(() => document.activeElement)
  // A field that takes the focus before the sheet has its place would scroll the page.
  const [isShown, setIsShown] = useState(false)

  useLayoutEffect(() => {
    const screen = layer.current?.parentElement
    if (!isModal || coverScreen || !screen) return
    const keepFocus = ({ target }: Event) => {
      if (target instanceof Node && !layer.current?.contains(target)) focus(layer.current)
    }
    screen.addEventListener('focusin', keepFocus)
    return () => screen.removeEventListener('focusin', keepFocus)
  }, [isModal, coverScreen])

  useLayoutEffect(() => {
    const dialog = layer.current
    if (!dialog) return
    if (coverScreen) dialog.showModal()
    else dialog.show()
    focus(dialog)
    setIsShown(true)
    return () => {
      const hadFocus = dialog.contains(document.activeElement)
      leaveBehind(dialog)
      dialog.close()
      if (hadFocus) focus(opener)
    }
  }, [coverScreen, opener])

  useEffect(() => {
    const dialog = layer.current
    // Otherwise the browser scrolls what is under the finger, and takes the touch from the sheet.
    const holdContent = (event: TouchEvent) => {
      if (wasDragged.value && event.cancelable) event.preventDefault()
    }
    dialog?.addEventListener('touchmove', holdContent, { passive: false })
    return () => dialog?.removeEventListener('touchmove', holdContent)
  }, [wasDragged])

  useEffect(() => {
    const dialog = layer.current
    // Here, because fields keep their keys from the rest of the page.
    const handleKey = (event: KeyboardEvent) => {
      if (event.key !== 'Escape' || event.isComposing) return
      event.stopPropagation()
      onBack()
    }
    dialog?.addEventListener('keydown', handleKey)
    return () => dialog?.removeEventListener('keydown', handleKey)
  }, [onBack])

  return (
    <dialog
      ref={layer}
      aria-label={label}
      aria-labelledby={useHeading(layer, label)}
      aria-modal={isModal}
      closedby="none"
      tabIndex={-1}
      style={coverScreen ? covering : within}
      onCancel={(event) => event.preventDefault()}
      onClickCapture={(event) => {
        // A drag that ends on a button doesn't press it. Keys have no detail.
        if (wasDragged.value && event.detail) event.stopPropagation()
      }}
      onFocus={({ target }) => {
        if (target.getBoundingClientRect().bottom > window.innerHeight) onReveal()
      }}
      onWheel={({ deltaY }) => {
        if (deltaY > 0) onReveal()
      }}
    >
      {isShown && children}
    </dialog>
  )
}

function focus(element: Element | null) {
  if (element instanceof HTMLElement) element.focus({ preventScroll: true })
}

/** The id of the sheet's first heading, when the sheet has no other name. */
function useHeading(layer: React.RefObject<HTMLElement | null>, label?: string) {
  const ownId = useId()
  const [id, setId] = useState<string>()
  useEffect(() => {
    const heading = label ? null : layer.current?.querySelector('h1, h2, h3, [role=heading]')
    if (heading) heading.id ||= ownId
    setId(heading?.id)
  })
  return id
}

const within: CSSProperties = {
  position: 'absolute',
  inset: 0,
  zIndex: 10,
  display: 'flex',
  flexDirection: 'column',
  width: '100%',
  height: '100%',
  maxWidth: 'none',
  maxHeight: 'none',
  margin: 0,
  padding: 0,
  border: 'none',
  outline: 'none',
  // Unlike hidden content, clipped content never scrolls into view when it takes the focus.
  overflow: 'clip',
  background: 'none',
}
const covering: CSSProperties = { ...within, position: 'fixed' }
