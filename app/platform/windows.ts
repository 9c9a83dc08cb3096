/** Tells the other windows of the browser that the saved session has changed. A phone has only one. */
export function tellOtherWindows() {}

/** Called when another window has told. */
export function onOtherWindow(_listener: () => void) {}
