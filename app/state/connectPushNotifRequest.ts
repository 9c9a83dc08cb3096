import { closeToggle, navigate, openToggle, SETTINGS_CHANGE, type Settings } from '../core/actions'
import type { AppState } from '.'
import { connect } from './connect'
import { isToggleOpen } from './toggles'
import { mapState } from './users/me'

type Shown = Settings['pushNotifRequestShown']
type Day = Settings['pushNotifRequestDate']

const fromState = (state: AppState) => {
  const { settings, me, window } = state
  const shownCount = settings.pushNotifRequestShown ?? 0
  return {
    ...mapState(state),
    ...window,
    id: me.id,
    isOpen: isToggleOpen(state, 'pushnotifications'),
    isReady: settings.settingsReady ?? false,
    hasShown: shownCount > 0,
    shownCount,
    dateShown: settings.pushNotifRequestDate,
    status: settings.pushNotifStatus,
  }
}

const actions = {
  navigate,
  onOpen: () => openToggle('pushnotifications'),
  onClose: () => closeToggle('pushnotifications'),
  onPushNotifRequestShown: (value: Shown) =>
    ({ type: SETTINGS_CHANGE, field: 'pushNotifRequestShown', value }) as const,
  onPushNotifRequestDate: (value: Day) =>
    ({ type: SETTINGS_CHANGE, field: 'pushNotifRequestDate', value }) as const,
  onPushNotifStatusUpdate: (value: string) =>
    ({ type: SETTINGS_CHANGE, field: 'pushNotifStatus', value }) as const,
}

/** What is known about the question for push messages: how often it was put off, when, and how it was answered. */
export const connectPushNotifRequest = connect(fromState, actions)
export type PushNotifRequest = ReturnType<typeof fromState> & typeof actions
