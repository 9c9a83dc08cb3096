import type { ReactNode } from 'react'
import type { ToggleId } from '../../core/actions'
import { connectToggler } from './connectToggle'
import type { Toggle } from './useToggle'

type Props = Toggle & {
  name: ToggleId
  /** A function child is called with the toggle, and with all other props of the toggler. */
  children?: ReactNode | ((toggle: Toggle & { name: ToggleId }) => ReactNode)
}

function Toggler({ children, ...toggle }: Props) {
  if (!toggle.isOpen) return null
  return typeof children === 'function' ? children(toggle) : children
}

/** Draws its children while the toggle `name` is open. */
export const ConnectedToggler = connectToggler(Toggler)
