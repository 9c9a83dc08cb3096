/** Keeps texts on the device. Every call may reject: storage can be full, locked or forbidden. */
export type TextStorage = {
  get: (key: string) => Promise<string | undefined>
  set: (key: string, value: string) => Promise<void>
  remove: (key: string) => Promise<void>
}

export type SharedStorage = TextStorage & {
  /**
   * Replaces a text by what `toNext` makes of the stored one, which another window of the browser may have written. A
   * phone has only one window, so it doesn't read the text, and `held` is undefined.
   */
  update: (key: string, toNext: (held?: string) => string) => Promise<void>
}
