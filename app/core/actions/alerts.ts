/** Where an alert shows. */
export type AlertSection = 'me' | 'auth' | 'media' | 'global'

export const ALERT_CLEAR = '@@alert/clear'
export const ALERT_RETRACT = '@@alert/retract'
export const ALERT_INFO = '@@alert/info'
export const ALERT_ERROR = '@@alert/error'
export const ALERT_SUCCESS = '@@alert/success'

/** Texts for the user. They leave after `timeout` milliseconds, or stay until closed. */
type Alert = { section: AlertSection; payload: readonly string[]; timeout?: number }

export interface AlertActions {
  [ALERT_CLEAR]: { section: AlertSection; index: number }
  /** Removes these errors wherever they show, since what failed is being tried again. */
  [ALERT_RETRACT]: { payload: readonly string[] }
  /** No screen sends it yet. */
  [ALERT_INFO]: Alert
  [ALERT_ERROR]: Alert
  [ALERT_SUCCESS]: Alert
}

export const clearAlert = (section: AlertSection, index: number) =>
  ({ type: ALERT_CLEAR, section, index }) as const

/** Long enough to read, in milliseconds. */
export const DEFAULT_ALERT_TIMEOUT = 3000
export const DEFAULT_ERROR_TIMEOUT = 6000

export const alertSuccess = (
  section: AlertSection,
  text: string,
  timeout = DEFAULT_ALERT_TIMEOUT,
) => ({ type: ALERT_SUCCESS, section, payload: [text], timeout }) as const
export const alertError = (section: AlertSection, text: string, timeout = DEFAULT_ERROR_TIMEOUT) =>
  ({ type: ALERT_ERROR, section, payload: [text], timeout }) as const
