import type { Action } from '../actions'
import type { Dispatch } from '../store'

/** Dispatches each action in a task of its own: screens can follow, and streams see the state that the last one left. */
export async function series(dispatch: Dispatch, actions: readonly Action[]) {
  for (const action of actions) {
    await new Promise((resolve) => setTimeout(resolve))
    dispatch(action)
  }
}
