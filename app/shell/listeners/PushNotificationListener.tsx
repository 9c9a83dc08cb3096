import { connectPushNotifRequest, type PushNotifRequest } from '../../state/connectPushNotifRequest'
import { PushNotificationPrompt } from './PushNotificationPrompt'
import { usePushRequest } from './usePushRequest'

function PushNotificationListener(props: PushNotifRequest) {
  const { isOpen, accept, putOff } = usePushRequest(props)
  return (
    <PushNotificationPrompt
      isOpen={isOpen}
      isLandscape={props.isLandscape}
      onAccept={accept}
      onClose={putOff}
    />
  )
}

export default connectPushNotifRequest(PushNotificationListener)
