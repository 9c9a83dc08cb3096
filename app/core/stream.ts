import { config, filter, merge, Observable, type OperatorFunction, Subject } from 'rxjs'
import type { Action, ActionType } from './actions'
import type { Request } from './requests/request'
import type { StoreHandle } from './store'

// A fault in a handler is reported like one in an asynchronous handler; thrown, it would end the app on a phone.
config.onUnhandledError = (fault) => void Promise.reject(fault)

/**
 * The side effects of some actions: subscribes to them, does the work, and dispatches what comes of it.
 * Called once, while the store is built; it must not dispatch anything before it returns.
 */
export type Stream = (actionStream: ActionStream, store: StoreHandle, request: Request) => void

/** Every action, in the order of dispatch. Subscribers run before the state changes. */
export class ActionStream extends Observable<Action> {
  readonly #all = new Subject<Action>()
  readonly #byType = new Map<ActionType, Subject<Action>>()

  constructor() {
    super((subscriber) => this.#all.subscribe(subscriber))
  }

  next(action: Action) {
    this.#all.next(action)
    this.#byType.get(action.type)?.next(action)
  }

  /** The actions of one type. Hundreds of handlers listen, so each is only told of its own. */
  select(type: ActionType): Observable<Action> {
    let actions = this.#byType.get(type)
    if (!actions) {
      actions = new Subject()
      this.#byType.set(type, actions)
    }
    return actions
  }
}

/** Keeps the actions of the given types. */
export const ofType =
  <T extends ActionType>(...types: readonly T[]): OperatorFunction<Action, Action<T>> =>
  (source) => {
    const isChosen = (action: Action): action is Action<T> =>
      (types as readonly string[]).includes(action.type)
    const near =
      source instanceof ActionStream ? merge(...types.map((type) => source.select(type))) : source
    return near.pipe(filter(isChosen))
  }
