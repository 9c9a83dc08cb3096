import { isEqual, mapValues, uniqWith } from 'es-toolkit'
import {
  ALERT_CLEAR,
  ALERT_ERROR,
  ALERT_INFO,
  ALERT_RETRACT,
  ALERT_SUCCESS,
  type AlertSection,
  AUTH_FAIL,
  AUTH_OK,
  MEDIA_FAIL,
} from '../core/actions'
import type { AppState } from '.'
import { withoutIndex } from './records'
import { slice } from './slice'

export type AlertMessage = { readonly text: string; readonly type: 'info' | 'error' | 'success' }

/** The banners of each section, oldest first. */
export type Alerts = Readonly<Record<AlertSection, readonly AlertMessage[]>>

const add =
  (type: AlertMessage['type']) =>
  (alerts: Alerts, { section, payload }: { section: AlertSection; payload: readonly string[] }) => {
    const all = [...alerts[section], ...payload.map((text) => ({ text, type }))]
    return { ...alerts, [section]: all }
  }

const clearGlobal = (state: Alerts) => (state.global.length ? { ...state, global: [] } : state)

export const alerts = slice<Alerts>(
  { me: [], auth: [], media: [], global: [] },
  {
    [ALERT_INFO]: add('info'),
    [ALERT_SUCCESS]: add('success'),
    [ALERT_ERROR]: (state, alert) => {
      const next = add('error')(state, alert)
      // Many requests can fail for the same reason, and the whole app shows these.
      return alert.section === 'global' ? { ...next, global: uniqWith(next.global, isEqual) } : next
    },
    [ALERT_CLEAR]: (state, { section, index }) => ({
      ...state,
      [section]: withoutIndex(state[section], index),
    }),
    [ALERT_RETRACT]: (state, { payload }) =>
      mapValues(state, (alerts) =>
        alerts.filter(({ text, type }) => type !== 'error' || !payload.includes(text)),
      ),
    // What asked people to sign in is settled, or would cover why they were refused.
    [AUTH_OK]: clearGlobal,
    [AUTH_FAIL]: clearGlobal,
    [MEDIA_FAIL]: (state, { payload }) => add('error')(state, { section: 'media', payload }),
  },
)

export const getAlerts = (state: AppState, section: AlertSection) => state.alerts[section]
