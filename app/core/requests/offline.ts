import { omit } from 'es-toolkit'
import {
  type Action,
  type ActionType,
  AUTH_OUT,
  alertError,
  CONNECTION_CHANGE,
  isHeldOffline,
  OFFLINE_FETCH,
  SEARCH_CHANGE_AND_RUN,
  SEARCH_RUN,
  SEARCH_USER_CHANGE_AND_RUN,
  SEARCH_USER_RUN,
  SEARCH_VIDEO_CHANGE_AND_RUN,
  SEARCH_VIDEO_RUN,
  toAction,
} from '../actions'
import type { Dispatch } from '../store'
import { t } from '../texts/translation'

/**
 * A middleware with the offline queue. It stops requests while the device is offline. Those that may wait, and those
 * that failed by the service's fault, are dispatched again each time the app hears that there is a connection.
 */
export function holdWhileOffline(dispatch: Dispatch, next: Dispatch): Dispatch {
  let connected = true
  let waiting = new Map<string, Action>()

  /** Drops `userRefresh`: when the answer comes at last, people may have scrolled on, and must keep their place. */
  function wait(action: Action) {
    const later =
      'userRefresh' in action ? toAction(action.type, omit(action, ['userRefresh'])) : action
    waiting.set(JSON.stringify(later), later)
  }

  return (action) => {
    if (!connected && isHeldOffline(action.type)) {
      if (mayWait(action)) wait(toLater(action))
      if ('userRefresh' in action) dispatch(alertError('global', t('common.offline_waiting')))
      return
    }
    if (action.type === CONNECTION_CHANGE) connected = action.payload
    next(action)

    if (action.type === OFFLINE_FETCH) wait(action.payload.prevAction)
    // The next person must not be asked to sign in because of this one's requests.
    if (action.type === AUTH_OUT) waiting.clear()
    if (action.type === CONNECTION_CHANGE && connected) {
      const due = waiting
      waiting = new Map()
      for (const request of due.values()) dispatch(request)
    }
  }
}

const mayWait = (action: Action) =>
  'meta' in action && !!action.meta && 'retry' in action.meta && action.meta.retry === true

const runs = new Map<ActionType, ActionType>([
  [SEARCH_CHANGE_AND_RUN, SEARCH_RUN],
  [SEARCH_USER_CHANGE_AND_RUN, SEARCH_USER_RUN],
  [SEARCH_VIDEO_CHANGE_AND_RUN, SEARCH_VIDEO_RUN],
])

/** A search that was held back must not replace the one that shows by then. */
function toLater(action: Action) {
  const run = runs.get(action.type)
  return run ? toAction(run, action) : action
}
