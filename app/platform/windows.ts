/** Tells the browser's other windows that a slice was saved; without one, the session. A phone has one window. */
export function tellOtherWindows(_slice?: string) {}

/** Calls the listener when another window has saved a slice or the session. */
export function onOtherWindow(_listener: (slice?: string) => void) {}
