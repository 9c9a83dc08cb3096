import { setStringAsync } from 'expo-clipboard'

/** Tells whether the text can now be pasted. */
export const copyText = (text: string): Promise<boolean> => setStringAsync(text)
