import { type ComponentType, useCallback, useState } from 'react'
import { getDisplayName } from '../getDisplayName'

type Toggled = { isOpen: boolean; onToggle: () => void }
type Own<P> = Omit<P, keyof Toggled> & { isOpen?: boolean }

/**
 * Keeps the state `isOpen` of a component while the component is mounted. The parent's `isOpen` counts at the start,
 * and whenever it changes.
 */
export function createToggler<P extends Toggled>(Component: ComponentType<P>): ComponentType<Own<P>>
export function createToggler(Component: ComponentType<Toggled>) {
  function Togglized({ isOpen: wanted, ...props }: { isOpen?: boolean }) {
    const [isOpen, setIsOpen] = useState(Boolean(wanted))
    const [lastWanted, setLastWanted] = useState(wanted)
    if (wanted !== lastWanted) {
      setLastWanted(wanted)
      setIsOpen(Boolean(wanted))
    }
    const handleToggle = useCallback(() => setIsOpen((current) => !current), [])
    return <Component {...props} isOpen={isOpen} onToggle={handleToggle} />
  }
  Togglized.displayName = `Toggler(${getDisplayName(Component)})`
  return Togglized
}

/** Draws a component only while its parent says that it is open. */
export function createDumbToggler<P extends object>(Component: ComponentType<P>) {
  return function DumbToggler(props: P & { isOpen?: boolean }) {
    return props.isOpen ? <Component {...props} /> : null
  }
}
