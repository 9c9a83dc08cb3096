import { spring } from '../kit/motion'

/** Grows from nothing to full size, fast and with hardly any bounce. */
export const grow = (delay: number) => spring({ scale: 0 }, { stiffness: 411, damping: 34 }, delay)
