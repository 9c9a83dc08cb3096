import { delay } from 'es-toolkit'
import { firstValueFrom } from 'rxjs'
import { Failure } from '../../core/requests/failure'
import { rejoinIfRefused, watchSession } from '../../core/requests/session'
import type { StoreHandle } from '../../core/store'
import type { ActionStream } from '../../core/stream'
import type { AppState } from '../../state'
import { isConnected } from '../../state/network'
import { isSignedIn } from '../../state/users/auth'

const MAX_ATTEMPTS = 6

/** Linear: a second after the first failure, then always one more. */
const backOff = (failures: number) => delay(failures * 1000)

type Condition = (state: AppState) => boolean

/** Returns a function that waits until the state meets all conditions. */
export const createUntil =
  (actionStream: ActionStream, { getState }: Pick<StoreHandle, 'getState'>) =>
  async (...conditions: Condition[]) => {
    while (!conditions.every((isMet) => isMet(getState()))) await firstValueFrom(actionStream)
  }

type Options = {
  /** False ends all tries, with undefined as the result. */
  isWanted: () => boolean
  /** What each try waits for, besides the connection and the session. */
  isReady?: Condition
  /** Called before another try. Tells whether it makes sense. */
  onFail: (failure: Failure) => boolean
}

/** Retries with backoff, and waits while offline or signed out: for what must not get lost. */
export function createRetry(actionStream: ActionStream, store: StoreHandle) {
  const until = createUntil(actionStream, store)
  return async <Body>(
    ask: () => Promise<Body | Failure>,
    { isWanted, isReady = () => true, onFail }: Options,
  ) => {
    for (let attempt = 1; ; attempt++) {
      await until(isConnected, isSignedIn, isReady)
      if (!isWanted()) return

      const isSameSession = watchSession(store)
      const answer = await ask()
      if (!isWanted()) return
      if (!(answer instanceof Failure)) return answer
      rejoinIfRefused(store, answer)
      if (!isSameSession()) continue
      if (attempt >= MAX_ATTEMPTS || !onFail(answer)) return answer
      await backOff(attempt)
    }
  }
}
