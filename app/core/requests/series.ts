import type { Action } from '../actions'
import type { Dispatch } from '../store'

/** Dispatches each action in a task of its own: screens can draw in between, and streams see the latest state. */
export async function series(dispatch: Dispatch, actions: readonly Action[]) {
  for (const action of actions) {
    await new Promise((resolve) => setTimeout(resolve))
    dispatch(action)
  }
}
