import { Networking } from 'react-native'

declare module 'react-native' {
  // Exported, but missing from the package's types.
  const Networking: { clearCookies: (done: (cleared: boolean) => void) => void }
}

/** Deletes all cookies that requests have set. Tells whether that worked. */
export const clearCookies = (): Promise<boolean> =>
  new Promise<boolean>((resolve) => Networking.clearCookies(resolve)).catch(() => false)
