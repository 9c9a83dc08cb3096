import type { AppState } from '../state'
import type { Action, ActionType, Redirect, Vocabulary } from './actions'
import { ofType, type Stream } from './stream'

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

/** `Types` has seen to it that the fields fit; to compare them here with every action takes the compiler long. */
const answer = (get: object, fields: object) => ({ ...get, ...fields }) as Action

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
        dispatch(answer(action, { type: failed, redirect: null }))
        throw fault
      }
      await null
      dispatch(answer(action, { type: loaded }))
    })
  }
