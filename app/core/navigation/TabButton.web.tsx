/*
 * Draws a tab as a native button, which Enter and Space press through `onClick` without a pointer
 * event, so `onPress` has to work without `onPressIn` before it.
 */
import type { CSSProperties, KeyboardEvent } from 'react'
import type { TabButtonProps } from './TabButton.types'

/** The arrow keys walk along the bar, which is one stop for the tabulator key. */
function handleKey({ key, currentTarget }: KeyboardEvent) {
  const { nextElementSibling, previousElementSibling } = currentTarget
  const next = { ArrowRight: nextElementSibling, ArrowLeft: previousElementSibling }[key]
  // Other keys give undefined and the ends of the bar give null, so focus stays put. Moving it
  // doesn't open the tab.
  if (next instanceof HTMLElement) next.focus()
}

export const TabButton = ({ label, isActive, onPressIn, onPress, children }: TabButtonProps) => (
  <button
    type="button"
    role="tab"
    aria-label={label}
    aria-selected={isActive}
    tabIndex={isActive ? 0 : -1}
    onPointerDown={onPressIn}
    onClick={onPress}
    onKeyDown={handleKey}
    style={style}
  >
    {children}
  </button>
)

const style: CSSProperties = {
  flex: 1,
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  padding: 0,
  border: 0,
  background: 'none',
  cursor: 'pointer',
}
