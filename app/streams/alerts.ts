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
  function clear(section: AlertSection, texts: readonly string[]) {
    for (const text of texts) {
      // The user may have closed it.
      const index = getAlerts(getState(), section).findIndex((alert) => alert.text === text)
      if (index >= 0) dispatch(clearAlert(section, index))
    }
  }

  actionStream
    .pipe(ofType(ALERT_ERROR, ALERT_INFO, ALERT_SUCCESS))
    .subscribe(({ section, payload, timeout }) => {
      if (timeout) setTimeout(clear, timeout, section, payload)
    })
  actionStream
    .pipe(ofType(MEDIA_FAIL))
    .subscribe(({ payload }) => setTimeout(clear, DEFAULT_ERROR_TIMEOUT, 'media', payload))
}

export default alertsStream
