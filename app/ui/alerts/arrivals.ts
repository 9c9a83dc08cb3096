/** The vertical offsets of a floating banner: hidden above the screen, and shown. */
export const ABOVE = -200
export const SHOWN = 40

/** Milliseconds. */
export const ENTRANCE = 350
export const EXIT = 200
