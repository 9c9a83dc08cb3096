import * as Notifications from 'expo-notifications'
import { Linking, Platform } from 'react-native'

/** "denied": may still be asked. "blocked": refused for good. "unavailable": there is no such permission. */
export type PushPermission = 'granted' | 'denied' | 'blocked' | 'unavailable'

const isAndroid = Platform.OS === 'android'
/** Android asks for this permission since version 13. */
const isFree = isAndroid && Number(Platform.Version) < 33

const toPermission = (answer: Notifications.NotificationPermissionsStatus): PushPermission => {
  if (answer.granted) return 'granted'
  return answer.canAskAgain ? 'denied' : 'blocked'
}

/** Whether messages can come at all. */
export const hasPush: boolean = true

export const getPushPermission = async (): Promise<PushPermission> =>
  isFree ? 'unavailable' : toPermission(await Notifications.getPermissionsAsync())

/** Shows the system's question. A phone that was refused for good shows none: there, its settings open. */
export const requestPushPermission = async (): Promise<PushPermission> => {
  const permission = await getPushPermission()
  if (permission === 'blocked') await Linking.openSettings()
  if (permission !== 'denied') return permission
  return toPermission(
    await Notifications.requestPermissionsAsync({
      ios: { allowAlert: true, allowSound: true, allowBadge: true },
    }),
  )
}

/** Whether to ask for push messages: iOS shows its dialog only once, but Android's settings can be opened. */
export const canAskForPush = async (): Promise<boolean> => {
  const permission = await getPushPermission()
  return permission === 'denied' || (isAndroid && permission === 'blocked')
}

/**
 * Whether a yes counts only once the phone has a token, so that the app may ask again. iOS shows its dialog once: there
 * the answer counts by itself.
 */
export const registersPushToken: boolean = isAndroid

/** The address under which messages reach this phone. An iPhone gets none before it is asked for this. */
export const getPushToken = async (): Promise<string | undefined> => {
  const { data } = await Notifications.getDevicePushTokenAsync()
  return typeof data === 'string' ? data : undefined
}
