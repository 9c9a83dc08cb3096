import type { AppState } from '../../state'
import { ALERT_RETRACT, AUTH_OUT } from '../actions'
import type { StoreHandle } from '../store'
import { type ActionStream, ofType } from '../stream'
import { Failure } from './failure'
import type { ReadOptions, Request } from './request'
import { rejoinIfRefused, watchPerson } from './session'

type OnFail = (failure: Failure) => void

/** For each store, the changes that the service hasn't answered yet, oldest first. */
const pending = new WeakMap<StoreHandle, Set<{ before: AppState }>>()

/** Counts a change as pending until the returned function is called. */
function begin(store: StoreHandle) {
  // Streams run before reducers, so the state doesn't have the change yet.
  const change = { before: store.getState() }
  const changes = pending.get(store) ?? new Set()
  pending.set(store, changes.add(change))
  return () => changes.delete(change)
}

/**
 * Returns the latest state that the service is sure to know: the one before the oldest pending change, or the present one.
 * An answer may lack whatever has changed since.
 */
export function getKnownState(store: StoreHandle): AppState {
  const now = store.getState()
  const states = Array.from(pending.get(store) ?? [], ({ before }) => before)
  return states.find(({ auth }) => auth?.token === now.auth?.token) ?? now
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

    const end = options.method ? begin(store) : undefined
    const answer = await request.json(path, options)
    end?.()
    if (!isSamePerson()) return
    if (!(answer instanceof Failure)) return answer
    if (options.method) refusals.set(address, answer.texts)
    onFail(answer)
    if (options.method) rejoinIfRefused(store, answer)
  }
}

/**
 * Sends optimistic changes that people undo at once, such as a like, one at a time: on a slow line, a second request could
 * overtake the first. While a change of a `thing` is pending, later ones only say what is wanted, and that is sent once the
 * answer has come. `takeBack` rolls back what the service didn't take, and gets what it has. Signing out does that, too, so
 * then it isn't called.
 *
 * Returns the answer if the service took the change, and false if not. When an earlier call sends the change, or the
 * session is over, nothing is left to do, and it returns undefined.
 */
export function createSwitch(actionStream: ActionStream, store: StoreHandle) {
  /** What is wanted of things with a pending change. A new session has a new table. */
  let wanted = new Map<string, boolean>()
  actionStream.pipe(ofType(AUTH_OUT)).subscribe(() => {
    wanted = new Map()
  })

  return async (
    thing: string,
    isOn: boolean,
    send: (isOn: boolean) => Promise<object | Failure>,
    takeBack: (isOn: boolean) => void,
  ): Promise<object | false | undefined> => {
    const session = wanted
    const isPending = session.has(thing)
    session.set(thing, isOn)
    if (isPending) return

    const end = begin(store)
    let stored = { isOn: !isOn, answer: {} }
    let sent: boolean
    let answer: object | Failure
    do {
      sent = session.get(thing) === true
      answer = await send(sent)
      if (!(answer instanceof Failure)) stored = { isOn: sent, answer }
      // What got lost may have arrived, so its opposite is sent all the same.
    } while (session === wanted && session.get(thing) !== sent)
    end()

    if (session !== wanted) return
    session.delete(thing)
    if (sent !== stored.isOn) takeBack(stored.isOn)
    if (answer instanceof Failure && rejoinIfRefused(store, answer)) return
    return stored.isOn === isOn && stored.answer
  }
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
