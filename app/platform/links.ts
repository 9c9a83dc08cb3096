import { Linking } from 'react-native'

/** The deep link that launched the app, or null. */
export const getLaunchingLink = (): Promise<string | null> => Linking.getInitialURL()

/** Listens to links that arrive while the app runs. Returns an unsubscribe function. */
export function onLink(listener: (link: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url))
  return () => subscription.remove()
}
