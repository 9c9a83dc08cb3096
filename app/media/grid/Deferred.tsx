import type { ReactNode } from 'react'

/**
 * Deferred rendering: this part of a list's entry is rendered separately, while the entry is still out of sight. Phones
 * don't need that: they scroll on another thread, and recycle their entries.
 */
export const Deferred = ({ children }: { children: ReactNode }): ReactNode => children
