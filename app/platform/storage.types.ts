/** Keeps texts on the device. Every call may reject: storage can be full, locked or forbidden. */
export type TextStorage = {
  get: (key: string) => Promise<string | undefined>
  set: (key: string, value: string) => Promise<void>
  remove: (key: string) => Promise<void>
}
