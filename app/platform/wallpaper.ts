import { Platform } from 'react-native'

/** Only Android lets an app offer a picture as wallpaper. */
export const canSetWallpaper = Platform.OS === 'android'

const DONE = -1
const MAY_READ = 1

/** Opens the system's preview of a saved photo. Tells whether it became the wallpaper. */
export async function setWallpaper(address: string): Promise<boolean> {
  if (!canSetWallpaper) return false
  const { startActivityAsync } = await import('expo-intent-launcher')
  const { resultCode } = await startActivityAsync(
    'android.service.wallpaper.CROP_AND_SET_WALLPAPER',
    { data: address, type: 'image/jpeg', flags: MAY_READ },
  )
  return resultCode === DONE
}
