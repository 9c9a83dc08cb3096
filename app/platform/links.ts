import { Linking } from 'react-native'

/** The deep link that launched the app, or null. */
export const getLaunchingLink = (): Promise<string | null> => Linking.getInitialURL()

/** Links that arrive while the app runs. Gives the function that ends listening. */
export function onLink(listener: (link: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url))
  return () => subscription.remove()
}
