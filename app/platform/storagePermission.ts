import { type Permission, PermissionsAndroid, Platform } from 'react-native'

const { READ_EXTERNAL_STORAGE, WRITE_EXTERNAL_STORAGE } = PermissionsAndroid.PERMISSIONS
const FIRST_ANDROID_WITHOUT = 33

const rationale = {
  title: 'Ombrix External Storage Write Permissions',
  message:
    'The Ombrix app needs permission to write to your storage so that we have somewhere to put these great downloaded media.',
  buttonPositive: 'OK',
}

async function isGranted(permission: Permission) {
  if (Platform.OS !== 'android' || Platform.Version >= FIRST_ANDROID_WITHOUT) return true
  if (await PermissionsAndroid.check(permission)) return true
  return (await PermissionsAndroid.request(permission, rationale)) === 'granted'
}

/** Whether the app may save a file; asks the user if needed. On iOS a folder that they choose needs no permission. */
export async function canSaveDownloads(toFiles = false): Promise<boolean> {
  if (Platform.OS !== 'ios') return isGranted(WRITE_EXTERNAL_STORAGE)
  if (toFiles) return true
  const { requestPermissionsAsync } = await import('expo-media-library')
  return (await requestPermissionsAsync()).granted
}

/** Whether the app may open files that other apps share with it; asks the user if needed. */
export const canOpenDownloads = (): Promise<boolean> => isGranted(READ_EXTERNAL_STORAGE)
