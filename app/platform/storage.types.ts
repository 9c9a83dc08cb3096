/** Keeps texts on the device. Every call may reject: storage can be full, locked or forbidden. */
export type TextStorage = {
  get: (key: string) => Promise<string | undefined>
  set: (key: string, value: string) => Promise<void>
  remove: (key: string) => Promise<void>
}

export type SharedStorage = TextStorage & {
  /**
   * Makes the next text of the one that is there by then, which other windows of a browser may have written. A phone has
   * one window: it needn't read what it wrote itself, and hands over nothing.
   */
  update: (key: string, toNext: (held?: string) => string) => Promise<void>
}
