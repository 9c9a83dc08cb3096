import AsyncStorage from '@react-native-async-storage/async-storage'
import type { SharedStorage } from './storage.types'

export const storage: SharedStorage = {
  get: async (key) => (await AsyncStorage.getItem(key)) ?? undefined,
  set: AsyncStorage.setItem,
  remove: AsyncStorage.removeItem,
  update: async (key, toNext) => AsyncStorage.setItem(key, toNext()),
}
