import { useCallback, useEffect, useRef, useState } from 'react'
import { registerPushToken, setEngagementUser, setSnowplowUserId } from '../../core/analytics/track'
import {
  canAskForPush,
  getPushPermission,
  getPushToken,
  type PushPermission,
  registersPushToken,
  requestPushPermission,
} from '../../platform/push'
import type { PushNotifRequest } from '../../state/connectPushNotifRequest'
import { isRequestDue, LAST_REQUEST } from './pushSchedule'

const isAllowed = (permission: PushPermission) =>
  permission === 'granted' || permission === 'unavailable'

const ignore = () => {}

/** Decides when to ask for push messages, and does what the answer says. */
export function usePushRequest(props: PushNotifRequest) {
  const { isReady, isSignedIn, id, hasShown, shownCount, dateShown, status } = props
  const { onPushNotifRequestShown, onPushNotifRequestDate, onPushNotifStatusUpdate } = props
  const [isOpen, setOpen] = useState(false)
  // The prompt may also call `putOff` when it closes after an answer, which must not count as a second one.
  const isWaiting = useRef(false)

  const show = useCallback((next: boolean) => {
    isWaiting.current = next
    setOpen(next)
  }, [])

  const register = useCallback(async () => {
    const token = await getPushToken().catch((error: unknown) => {
      console.warn('Push messages can’t reach this phone:', error)
    })
    if (!token) return
    registerPushToken(token)
    if (!registersPushToken) return
    onPushNotifRequestShown(LAST_REQUEST)
    onPushNotifStatusUpdate('granted')
  }, [onPushNotifRequestShown, onPushNotifStatusUpdate])

  const isKnown = isSignedIn && Boolean(id)
  const isDue = isReady && isKnown && isRequestDue(shownCount, dateShown)
  // The effect below asks again for another user, or after a new date.
  const occasion = isDue ? `${id} ${hasShown} ${dateShown}` : undefined
  useEffect(() => {
    if (!occasion) return
    // If this check fails, the user isn't asked.
    canAskForPush().then((can) => can && show(true), ignore)
  }, [occasion, show])

  useEffect(() => {
    if (!isSignedIn || !id) return
    setEngagementUser(id)
    setSnowplowUserId(id)
  }, [isSignedIn, id])

  const wasAllowed = hasShown && (!status || status === 'granted')
  const canRegister = isKnown || wasAllowed
  /** The user for whom the token was registered last. */
  const registrant = useRef(id)
  useEffect(() => {
    const hasLeft = !id && registrant.current
    if (!canRegister || hasLeft) return
    registrant.current = id
    getPushPermission().then((permission) => {
      if (isAllowed(permission)) register()
    }, ignore)
  }, [canRegister, id, register])

  async function accept() {
    show(false)
    const answer = await requestPushPermission()
    const isYes = isAllowed(answer)
    if (!registersPushToken || !isYes) {
      onPushNotifStatusUpdate(answer)
      // The phone may not ask again: from now on, only its settings can change the answer.
      onPushNotifRequestShown(LAST_REQUEST)
    }
    if (isYes) await register()
  }

  function putOff() {
    if (!isWaiting.current) return
    show(false)
    onPushNotifRequestShown(shownCount + 1)
    onPushNotifRequestDate(new Date().toUTCString())
  }

  return { isOpen, accept, putOff }
}
