import type { Id } from '../api'
import type { ActionType } from '.'

export const LIST_WAIT = '@@list/wait'

export interface ListActions {
  /**
   * Whether a list is loading a page that it doesn't hold yet. `get` is the type that asks for its pages, `id` the
   * record that it belongs to.
   */
  [LIST_WAIT]: { get: ActionType; id?: Id; isWaiting: boolean }
}
