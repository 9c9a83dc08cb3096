import { delay } from 'es-toolkit'
import { firstValueFrom } from 'rxjs'
import { navigate } from '../core/actions'
import { Failure } from '../core/failure'
import { signOutIfRefused, watchSession } from '../core/session'
import type { StoreHandle } from '../core/store'
import type { ActionStream } from '../core/stream'
import type { AppState } from '../state'
import { isSignedIn } from '../state/auth'
import { isConnected } from '../state/network'

export const MOST_TRIES = 6

type Options = {
  /** Ends the whole thing: the result is undefined. */
  isWanted: () => boolean
  /** Tells of each failure whether another try makes sense. */
  onFail: (failure: Failure) => boolean
}

const isReady = (state: AppState) => isConnected(state) && isSignedIn(state)

/** For what must not get lost: asks several times, and waits while there is no connection or nobody signed in. */
export const createInsist =
  (actionStream: ActionStream, store: StoreHandle) =>
  async <Body>(ask: () => Promise<Body | Failure>, { isWanted, onFail }: Options) => {
    for (let attempt = 1; ; attempt++) {
      while (!isReady(store.getState())) await firstValueFrom(actionStream)
      if (!isWanted()) return

      const isSameSession = watchSession(store)
      const answer = await ask()
      if (!isWanted()) return
      if (!(answer instanceof Failure)) return answer
      if (signOutIfRefused(store, answer)) store.dispatch(navigate('Auth'))
      if (!isSameSession()) continue
      if (!onFail(answer) || attempt >= MOST_TRIES) return answer
      await delay(attempt * 1000)
    }
  }
