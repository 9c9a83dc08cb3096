import { type Action, type ActionType, AUTH_OUT, FLUSH } from '../core/actions'

/**
 * What each action type does to a slice; no other types reach it. Two of them empty the slice unless it handles them
 * itself: `AUTH_OUT`, so that nothing of one person reaches the next, and `FLUSH`.
 */
export type Handlers<S> = { readonly [T in ActionType]?: (state: S, action: Action<T>) => S }

export type Slice<S> = {
  readonly initial: S
  readonly handlers: Handlers<S>
  /** For the rare slice that any action may concern. */
  readonly always?: (state: S, action: Action) => S
}

export const slice = <S>(initial: S, handlers: Handlers<NoInfer<S>>): Slice<S> => ({
  initial,
  handlers,
})

/** Handles `AUTH_OUT` in slices that hold what anyone may see: they stay as they are. */
export const stay = <S>(state: S) => state
/** For slices about the device, or about work that waits for its owner to sign in again: nothing empties them. */
export const lasting = { [AUTH_OUT]: stay, [FLUSH]: stay }

type Reducer = (state: unknown, action: Action) => unknown
type Slices = Readonly<
  Record<
    string,
    {
      readonly initial: unknown
      readonly handlers: object
      always?(...args: Parameters<Reducer>): unknown
    }
  >
>
type StateTree<T extends Slices> = { readonly [K in keyof T]: T[K]['initial'] }

/**
 * Like `combineReducers` of Redux, but hands each action only to the slices that name its type: most concern a few of
 * many. The tree stays the same record when none of them changes.
 */
export function combineSlices<T extends Slices>(slices: T) {
  const initial: Record<string, unknown> = {}
  const always: [key: string, reduce: Reducer][] = []
  const listeners = new Map<string, typeof always>()

  for (const [key, slice] of Object.entries(slices)) {
    initial[key] = slice.initial
    if (slice.always) always.push([key, slice.always])
  }
  for (const [key, slice] of Object.entries(slices)) {
    const empty = () => slice.initial
    const endings = { [AUTH_OUT]: empty, [FLUSH]: empty }
    for (const [type, reduce] of Object.entries<Reducer>({ ...endings, ...slice.handlers })) {
      listeners.set(type, [...(listeners.get(type) ?? always), [key, reduce]])
    }
  }

  return (state = initial as StateTree<T>, action: Action): StateTree<T> => {
    let next: { [key: string]: unknown } | undefined
    for (const [key, reduce] of listeners.get(action.type) ?? always) {
      const before = state[key]
      const after = reduce(before, action)
      if (after === before) continue
      next ??= { ...state }
      next[key] = after
    }
    return next ? (next as StateTree<T>) : state
  }
}
