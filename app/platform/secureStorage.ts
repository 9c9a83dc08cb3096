import * as SecureStore from 'expo-secure-store'
import type { TextStorage } from './storage.types'

// Readable while the phone is locked: a start in the background must not lose the session.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY }

/** The keychain takes no other characters in names. */
const nameOf = (key: string) => key.replace(/[^\w.-]/g, '_')

/** Encrypted storage for a few small texts, such as the session. */
export const secureStorage: TextStorage = {
  get: async (key) => (await SecureStore.getItemAsync(nameOf(key), options)) ?? undefined,
  set: (key, value) => SecureStore.setItemAsync(nameOf(key), value, options),
  remove: (key) => SecureStore.deleteItemAsync(nameOf(key), options),
}
