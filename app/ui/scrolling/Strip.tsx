import type { ReactNode } from 'react'

/** The wrapper of a row that scrolls sideways. Fingers need nothing more. */
export const Strip = ({ children }: { children: ReactNode }): ReactNode => children
