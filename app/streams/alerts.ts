import {
  ALERT_ERROR,
  ALERT_INFO,
  ALERT_SUCCESS,
  type AlertSection,
  clearAlert,
  DEFAULT_ERROR_TIMEOUT,
  MEDIA_FAIL,
} from '../core/actions'
import { ofType, type Stream } from '../core/stream'
import { getAlerts } from '../state/alerts'

/** Takes alerts off the screen when their time is over. */
const alertsStream: Stream = (actionStream, { getState, dispatch }) => {
  function clear(section: AlertSection, text: string) {
    // The user may have closed it.
    const index = getAlerts(getState(), section).findIndex((alert) => alert.text === text)
    if (index >= 0) dispatch(clearAlert(section, index))
  }

  /** The timers of global errors by text. The app shows a repeated error once, and only its last timer counts. */
  const globalErrors = new Map<string, ReturnType<typeof setTimeout>>()

  actionStream
    .pipe(ofType(ALERT_ERROR, ALERT_INFO, ALERT_SUCCESS))
    .subscribe(({ type, section, payload, timeout }) => {
      const isGlobalError = type === ALERT_ERROR && section === 'global'
      for (const text of payload) {
        if (isGlobalError) clearTimeout(globalErrors.get(text))
        if (!timeout) continue
        const timer = setTimeout(clear, timeout, section, text)
        if (isGlobalError) globalErrors.set(text, timer)
      }
    })
  actionStream.pipe(ofType(MEDIA_FAIL)).subscribe(({ payload }) => {
    for (const text of payload) setTimeout(clear, DEFAULT_ERROR_TIMEOUT, 'media', text)
  })
}

export default alertsStream
