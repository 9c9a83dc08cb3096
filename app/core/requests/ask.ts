import type { StoreHandle } from '../store'
import type { Failure } from './failure'
import type { Request, RequestOptions } from './request'
import { watchSession } from './session'

/**
 * Calls the API for the person who is there now. Once their session has ended the answer concerns nobody, and
 * never comes.
 */
export const createAsk =
  (store: StoreHandle, request: Request): Request['json'] =>
  async (path, options) => {
    const isSameSession = watchSession(store)
    const answer = await request.json<never>(path, options)
    return isSameSession() ? answer : never()
  }

/** The same for a change whose answer has nothing to read: tells whether the service took it. */
export const createSend =
  (store: StoreHandle, request: Request) =>
  async (path: string, options: RequestOptions): Promise<boolean> => {
    const isSameSession = watchSession(store)
    const isTaken = await request(path, options).then(
      (response) => response.ok,
      () => false, // no connection
    )
    return isSameSession() ? isTaken : never()
  }

const never = () => new Promise<never>(() => {})

/**
 * Reads what anyone may see. Each person sees it with rights and likes of their own, so it is read again when
 * somebody else is there by the time it comes.
 */
export const createRead =
  (store: StoreHandle, request: Request) =>
  async <Body>(path: string): Promise<Body | Failure> => {
    const isSameSession = watchSession(store)
    const answer = await request.json<Body>(path)
    return isSameSession() ? answer : createRead(store, request)(path)
  }
