import AsyncStorage from '@react-native-async-storage/async-storage'
import type { TextStorage } from './storage.types'

export const storage: TextStorage = {
  get: async (key) => (await AsyncStorage.getItem(key)) ?? undefined,
  set: AsyncStorage.setItem,
  remove: AsyncStorage.removeItem,
}
