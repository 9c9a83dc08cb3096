import type { Action } from '../actions'
import type { Dispatch } from '../store'

/** Dispatches what was loaded. Tells whether the state could take it: it stays as it was when something doesn't fit. */
export function tryDispatch(dispatch: Dispatch, action: Action): boolean {
  try {
    dispatch(action)
    return true
  } catch (fault) {
    console.warn(`${action.type} can't be taken:`, fault)
    return false
  }
}
