import type { Id, Time } from '../api'
import type { Locale } from '../texts/locales'

export const SETTINGS_CHANGE = '@@settings/change'
export const SETTINGS_READY = '@@settings/ready'

export type LocaleSetting = {
  /** The device's locale identifier that this was made from, in lower case. */
  deviceCode: string
  fullCode: Locale
  /** The language alone, such as "pt". */
  shortCode: string
  /** With an underscore, such as "pt_br". */
  fullCodeI18n: string
  /** Chosen in the settings; a change of the device's language leaves it alone. */
  manuallySelected: boolean
}

/** What is set on this device. It outlives sign-outs. */
export type Settings = {
  locale: LocaleSetting
  /** Another back end than the configured one. */
  customServerUrl: string | null
  uploadAgreement: boolean
  myCommunityId: Id | null
  appPreviouslyOpen: boolean
  /** How often the push prompt was put off. */
  pushNotifRequestShown: number | null
  pushNotifRequestDate: Time | null
  pushNotifStatus: string
  cellularOptOutShown: boolean
  cellularOptOut: boolean
  widgets: readonly { kind: string; family: string }[]
  /** Pixels, as typed. */
  downloadWidth: string
  downloadHeight: string
}
export type SettingName = keyof Settings

export interface SettingsActions {
  [SETTINGS_CHANGE]: { [K in SettingName]: { field: K; value: Settings[K] } }[SettingName]
  /** The saved state and the remote configuration have loaded. */
  [SETTINGS_READY]: { value: true }
}

export const settingsReady = () => ({ type: SETTINGS_READY, value: true }) as const
