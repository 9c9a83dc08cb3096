import { type ReactNode, useDeferredValue } from 'react'

/** Renders its children after everything else, in slices that hold up no frame. */
export const LowPriority = ({ children }: { children: ReactNode }) =>
  useDeferredValue(true, false) && children
