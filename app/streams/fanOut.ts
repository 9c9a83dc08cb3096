import {
  type Action,
  type ActionType,
  type Redirect,
  toAction,
  type Vocabulary,
} from '../core/actions'
import { ofType, type Stream } from '../core/stream'
import type { AppState } from '../state'

/** The types whose actions can be made of these fields. */
type MadeOf<Fields> = {
  [K in ActionType]: Fields extends Vocabulary[K] ? K : never
}[ActionType]

type Types<Get extends ActionType> = {
  get: Get
  /** All loads were started; each reports its own end. */
  loaded: MadeOf<Vocabulary[Get]>
  failed: MadeOf<Vocabulary[Get] & Redirect>
}

/** One request that starts several others, in their order and before it is reduced itself. */
export const createFanOut =
  <Get extends ActionType>(
    { get, loaded, failed }: Types<Get>,
    start: (action: Action<Get>, state: AppState) => readonly Action[],
  ): Stream =>
  (actionStream, { getState, dispatch }) => {
    actionStream.pipe(ofType(get)).subscribe(async (action) => {
      try {
        for (const request of start(action, getState())) dispatch(request)
      } catch (fault) {
        dispatch(toAction(failed, { ...action, redirect: null }))
        throw fault
      }
      await null
      dispatch(toAction(loaded, action))
    })
  }
