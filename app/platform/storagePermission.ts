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

/** May the app save a file? Asks the user where the system wants that. On iOS a folder that the user chooses is free. */
export async function canSaveDownloads(toFiles = false): Promise<boolean> {
  if (Platform.OS !== 'ios') return isGranted(WRITE_EXTERNAL_STORAGE)
  if (toFiles) return true
  const { requestPermissionsAsync } = await import('expo-media-library')
  return (await requestPermissionsAsync()).granted
}

/** May it open the files that other apps share with it? */
export const canOpenDownloads = (): Promise<boolean> => isGranted(READ_EXTERNAL_STORAGE)
