/** Returns true when it has handled the back step: then no other listener is asked. */
export type BackListener = () => boolean

/** The app's own navigation history: the way that leads to the screen that shows. */
export type Journey = {
  /** The addresses of the open screens, from the first one to the one that shows. */
  getTrail: () => readonly string[]
  /** Calls the listener when the trail may have changed. Returns an unsubscribe function. */
  subscribe: (listener: () => void) => () => void
  /** Goes one step back. Returns false on the first screen: then the system leaves the app. */
  goBack: () => boolean
  /** Opens the screen of an address. */
  open: (address: string) => void
}
