import type { AppState } from '../../state'
import { ALERT_RETRACT, AUTH_OUT } from '../actions'
import type { StoreHandle } from '../store'
import { type ActionStream, ofType } from '../stream'
import { anything } from './bodies'
import { Failure } from './failure'
import type { ReadOptions, Request, RequestOptions } from './request'
import { rejoinIfRefused, watchPerson } from './session'

type OnFail = (failure: Failure) => void

/** For each store, the states before the optimistic changes that the service hasn't answered yet, oldest first. */
const pending = new WeakMap<StoreHandle, Set<AppState>>()

/**
 * Returns the latest state that the service is sure to know: the one before the oldest pending change, or the present one.
 * An answer may lack whatever has changed since.
 */
export function getKnownState(store: StoreHandle): AppState {
  const now = store.getState()
  const isOwn = ({ auth }: AppState) => auth?.token === now.auth?.token
  return Array.from(pending.get(store) ?? []).find(isOwn) ?? now
}

/**
 * Calls the API for the current user, and returns the answer. It returns undefined after `onFail`, and also when somebody
 * else is there by the time the answer comes: then `onFail` isn't called, and the caller only has to clean up. A change
 * that is refused because the session has ended opens the sign-in.
 */
export function createAsk(store: StoreHandle, request: Request) {
  /** Why changes were refused, by address. */
  const refusals = new Map<string, readonly string[]>()

  return async <Body extends object>(
    path: string,
    options: ReadOptions<Body>,
    onFail: OnFail,
  ): Promise<Body | undefined> => {
    const isSamePerson = watchPerson(store)
    const address = `${options.method} ${path}`
    const payload = refusals.get(address)
    // Beside a success, an old refusal would look like its answer, and people would send everything once more.
    if (payload) store.dispatch({ type: ALERT_RETRACT, payload })
    refusals.delete(address)

    const answer = await request.json(path, options)
    if (!isSamePerson()) return
    if (!(answer instanceof Failure)) return answer
    if (options.method) refusals.set(address, answer.texts)
    onFail(answer)
    if (options.method) rejoinIfRefused(store, answer)
  }
}

/**
 * The same for a change whose answer has nothing to read: returns whether the service took it. `onFail` rolls back the
 * optimistic change. Signing out does that too, so it isn't called for those who have signed out and in again meanwhile.
 * Streams run before reducers, so the state doesn't have the change yet when this is called.
 */
export const createSend =
  (actionStream: ActionStream, store: StoreHandle, request: Request) =>
  async (path: string, options: RequestOptions, onFail: () => void): Promise<boolean> => {
    const isSamePerson = watchPerson(store)
    const before = store.getState()
    const states = pending.get(store) ?? new Set()
    pending.set(store, states.add(before))
    let hasLeft = false
    const leaving = actionStream.pipe(ofType(AUTH_OUT)).subscribe(() => {
      hasLeft = true
    })
    const answer = await request.json(path, { ...options, read: anything })
    leaving.unsubscribe()
    states.delete(before)
    if (!isSamePerson()) return false
    if (!(answer instanceof Failure)) return true
    if (!hasLeft) onFail()
    rejoinIfRefused(store, answer)
    return false
  }

/**
 * Reads what anyone may see. Each person gets it with rights and likes of their own, so an answer is stale, and fetched
 * again, when another person is signed in by the time it comes.
 */
export const createRead =
  (store: StoreHandle, request: Request): Request['json'] =>
  async (path, options) => {
    const isSamePerson = watchPerson(store)
    const answer = await request.json(path, options)
    return isSamePerson() ? answer : createRead(store, request)(path, options)
  }
