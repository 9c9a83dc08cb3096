import type { ReactNode } from 'react'

/**
 * A part of a list's entry that can be made by itself, while the entry is still out of sight. Phones have no use for
 * that: they scroll on another thread, and use their entries again.
 */
export const Deferred = ({ children }: { children: ReactNode }): ReactNode => children
