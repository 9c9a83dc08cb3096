import type { ReactNode } from 'react'

/** Around what scrolls sideways. Fingers need no more. */
export const Strip = ({ children }: { children: ReactNode }): ReactNode => children
