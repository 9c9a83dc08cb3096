/** Broadcasts what was saved to the browser's other windows: a slice, or else the session. A phone has only one. */
export function tellOtherWindows(_slice?: string) {}

/** Called when another window has told. */
export function onOtherWindow(_listener: (slice?: string) => void) {}
