import { spring } from '../kit/motion'

/** Springs up from nothing, soon and firmly. */
export const grow = (delay: number) => spring({ scale: 0 }, { stiffness: 411, damping: 34 }, delay)
