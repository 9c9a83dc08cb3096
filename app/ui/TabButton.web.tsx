import type { CSSProperties, KeyboardEvent } from 'react'
import type { TabButtonProps } from './TabButton.types'
import { units } from './theme/units'

/** A roving `tabIndex`: the arrow keys walk along the bar, which is one stop for the Tab key. */
function handleKey({ key, currentTarget }: KeyboardEvent) {
  const { nextElementSibling, previousElementSibling } = currentTarget
  const next = { ArrowRight: nextElementSibling, ArrowLeft: previousElementSibling }[key]
  if (next instanceof HTMLElement) next.focus()
}

export const TabButton = ({
  label,
  isActive,
  isFitted = false,
  onPressIn,
  onPress,
  children,
}: TabButtonProps) => (
  <button
    type="button"
    role="tab"
    aria-label={label}
    aria-selected={isActive}
    tabIndex={isActive ? 0 : -1}
    onPointerDown={onPressIn}
    onClick={onPress}
    onKeyDown={handleKey}
    style={isFitted ? fitted : style}
  >
    {children}
  </button>
)

const style: CSSProperties = {
  flexGrow: 1,
  flexShrink: 1,
  flexBasis: 0,
  minWidth: 0,
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  padding: 0,
  border: 0,
  background: 'none',
  cursor: 'pointer',
  // The focus outline lies inside the tab, because the bar would clip it.
  outlineOffset: -2,
}
const fitted: CSSProperties = {
  ...style,
  flexBasis: 'auto',
  borderRadius: units.borderRadiusMax,
  outlineOffset: 0,
}
