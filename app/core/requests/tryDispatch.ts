import type { Action } from '../actions'
import type { Dispatch } from '../store'

/** Dispatches what was loaded. Returns false, and leaves the state as it was, when a reducer can't take the data. */
export function tryDispatch(dispatch: Dispatch, action: Action): boolean {
  try {
    dispatch(action)
    return true
  } catch (fault) {
    console.warn(`${action.type} can't be taken:`, fault)
    return false
  }
}
