/*
 * Hands the props that the connector supplies to the push request hook, and draws nothing.
 */
import { connectPushNotifRequest, type PushNotifRequest } from './connectPushNotifRequest'
import { usePushRequest } from './usePushRequest'

function PushNotificationListener(props: PushNotifRequest) {
  usePushRequest(props)
  return null
}

export default connectPushNotifRequest(PushNotificationListener)
