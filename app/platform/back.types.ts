/** True when the listener took the step: then nobody else is asked. */
export type BackListener = () => boolean

/** The app's own navigation history: the way that leads to the screen that shows. */
export type Journey = {
  /** The addresses of the screens on it, the first one at the front. */
  getTrail: () => readonly string[]
  /** Calls the listener when the trail may have changed. Gives the function that ends this. */
  subscribe: (listener: () => void) => () => void
  /** Goes one step back. False when there is none: then the system leaves the app. */
  goBack: () => boolean
  /** Opens the screen of an address. */
  open: (address: string) => void
}
