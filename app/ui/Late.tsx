import { type ReactNode, useDeferredValue } from 'react'

/** Draws what can wait after everything else, in slices that hold up no frame. */
export const Late = ({ children }: { children: ReactNode }) =>
  useDeferredValue(true, false) && children
