import { type CSSProperties, useEffect, useId, useLayoutEffect, useRef, useState } from 'react'
import { animateExit } from './animateExit'
import type * as phone from './SheetLayer'

/**
 * A sheet with `coverScreen` lies in the page's top layer. Other sheets lie in their screen, and keep people only from
 * what they cover there. The browser's own modal dialog would do that, too, but makes it slow to open and close a sheet
 * over a long list.
 */
export const SheetLayer: typeof phone.SheetLayer = ({
  coverScreen,
  isModal,
  label,
  onBack,
  children,
}) => {
  const layer = useRef<HTMLDivElement>(null)
  const [trail] = useState(getTrail)
  // A field that takes the focus before the sheet has its place would scroll the page.
  const [isShown, setIsShown] = useState(false)

  useLayoutEffect(() => {
    const element = layer.current
    const covered = coverScreen ? document.body : element?.parentElement
    if (!isModal || !element || !covered) return
    const trapFocus = ({ target }: Event) => {
      const dialog = target instanceof Element ? target.closest('[role=dialog]') : null
      // Another dialog may lie over this one.
      if (!dialog) focus(element)
    }
    covered.addEventListener('focusin', trapFocus)
    // When the sheet goes on to its next step, the focused element may be removed. The focus then moves to the sheet.
    const unwatch = watchContent(element, () => {
      if (document.activeElement === document.body && document.hasFocus()) focus(element)
    })
    return () => {
      covered.removeEventListener('focusin', trapFocus)
      unwatch()
    }
  }, [isModal, coverScreen])

  useLayoutEffect(() => {
    const element = layer.current
    if (!element) return
    trails.set(element, trail)
    if (coverScreen) element.showPopover()
    focus(element)
    setIsShown(true)
    return () => {
      const { activeElement, body } = document
      // While the browser's own controls have the focus, the active element is the body.
      const hadFocus = activeElement === body || element.contains(activeElement)
      animateExit(element)
      if (hadFocus) restoreFocus(trail)
    }
  }, [coverScreen, trail])

  useEffect(() => {
    const element = layer.current
    // The sheet itself listens, because text fields stop their key events before they reach the page.
    const handleKey = (event: KeyboardEvent) => {
      if (event.key !== 'Escape' || event.isComposing) return
      event.stopPropagation()
      onBack()
    }
    element?.addEventListener('keydown', handleKey)
    return () => element?.removeEventListener('keydown', handleKey)
  }, [onBack])

  return (
    <div
      ref={layer}
      role="dialog"
      popover={coverScreen ? 'manual' : undefined}
      aria-label={label}
      aria-labelledby={useHeading(layer, label)}
      aria-modal={isModal}
      tabIndex={-1}
      style={{ ...(coverScreen ? covering : within), pointerEvents: isModal ? undefined : 'none' }}
    >
      {isShown && children}
    </div>
  )
}

function focus(element: Element | null) {
  if (element instanceof HTMLElement) element.focus({ preventScroll: true })
}

/** For each sheet: the element that had the focus when the sheet opened, and the ancestors of that element. */
type Trail = readonly Element[]
const trails = new WeakMap<Element, Trail>()

function getTrail(): Trail {
  const trail: Element[] = []
  for (let at = document.activeElement; at && at !== document.body; at = at.parentElement) {
    trail.push(at)
    // If another sheet opened this one, it may be gone by the end. Then the focus returns to where that one was opened.
    const before = trails.get(at)
    if (before) return [...trail, ...before]
  }
  return trail
}

/**
 * The element that opened the sheet may be gone or disabled by now. Then its nearest ancestor takes the focus, so that
 * the Tab key goes on from there and not from the top of the page.
 */
function restoreFocus(trail: Trail) {
  for (const element of trail) {
    focus(element)
    if (document.activeElement === element) return
    if (!(element instanceof HTMLElement) || element.hasAttribute('tabindex')) continue
    const restore = () => element.removeAttribute('tabindex')
    element.tabIndex = -1
    focus(element)
    if (document.activeElement === element) {
      element.addEventListener('blur', restore, { once: true })
      return
    }
    restore()
  }
}

/** Watches for changes: the content of a sheet may load late, or go on to another step. */
function watchContent(element: Element, onChange: () => void) {
  const observer = new MutationObserver(onChange)
  observer.observe(element, { childList: true, subtree: true })
  return () => observer.disconnect()
}

/** The id of the sheet's first heading, when the sheet has no other name. */
function useHeading(layer: React.RefObject<HTMLElement | null>, label?: string) {
  const ownId = useId()
  const [id, setId] = useState<string>()
  useEffect(() => {
    const element = layer.current
    if (label || !element) return
    const read = () => {
      const heading = element.querySelector('h1, h2, h3, [role=heading]')
      if (heading) heading.id ||= ownId
      setId(heading?.id)
    }
    read()
    return watchContent(element, read)
  }, [layer, label, ownId])
  return label ? undefined : id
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
