/** Where a banner that floats waits, and where it stands. */
export const ABOVE = -200
export const SHOWN = 40

/** Milliseconds. */
export const ENTRANCE = 350
export const EXIT = 200
