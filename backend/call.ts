import type { IncomingMessage } from 'node:http'
import type { Page } from '../app/core/api'
import { Refusal } from './answer'
import type { Service } from './service'
import type { UserRecord, World } from './world/world'

/** One request, as the functions behind the routes see it. */
export type Call = {
  service: Service
  world: World
  /** The signed-in caller; `undefined` for visitors. */
  me?: UserRecord
  /** The session token that the caller sent, valid or not. */
  token: string
  /** The address at which the caller reached the service, without a trailing slash. */
  origin: string
  /** The path without its language, which is in `language`. */
  path: string
  language: string | null
  params: Readonly<Record<string, string>>
  query: URLSearchParams
  /** The JSON body, empty when there was none. */
  body: Readonly<Record<string, unknown>>
  request: IncomingMessage
}
export type SignedCall = Call & { me: UserRecord }

/** Returns plain JSON, an `Answer`, or nothing; or a promise of them. */
export type Handler = (call: Call) => unknown
/** Handlers by "METHOD /path/:param". */
export type Routes = Readonly<Record<string, Handler>>

/** Lets only signed-in callers through. */
export const signedIn =
  (handler: (call: SignedCall) => unknown): Handler =>
  (call) => {
    const { me } = call
    if (!me) throw new Refusal(401, 'Please sign in first.')
    return handler({ ...call, me })
  }

/** Paginates: the page of `items` that the caller asked for, each shown by `show`. */
export function page<T, R>(
  call: Call,
  items: readonly T[],
  show: (item: T) => R,
  size = 15,
): Page<R> {
  const count = (key: string, usual: number) => {
    const asked = Math.floor(Number(call.query.get(key)))
    return asked > 0 && Number.isSafeInteger(asked) ? asked : usual
  }
  const perPage = count('per_page', size)
  const current = count('page', 1)
  return {
    data: items.slice((current - 1) * perPage, current * perPage).map(show),
    pagination: {
      current_page: items.length ? current : 1,
      total_pages: Math.max(1, Math.ceil(items.length / perPage)),
      total_results: items.length,
    },
  }
}

/** A text of the body; anything else counts as missing. Lone surrogates are replaced: addresses can't have them. */
export const text = (value: unknown) =>
  typeof value === 'string' ? value.toWellFormed().trim() : ''
export const texts = (value: unknown) =>
  Array.isArray(value) ? value.filter((item) => typeof item === 'string') : []
