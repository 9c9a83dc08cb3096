import { Platform } from 'react-native'
import { takePrefetched } from '../../platform/headStart'
import type { AuthRecord } from '../actions'
import { getApiKey, getApiUrl, getServerEditEnabled, VERSION } from '../config'
import type { StoreHandle } from '../store'
import { accepted, makeIdsTexts, type Read } from './bodies'
import { Failure } from './failure'
import { watchSession } from './session'

export interface Request {
  /** Calls the API: `path` begins with "/". Rejects without a connection; the answer is not checked. */
  (path: string, options?: RequestOptions): Promise<Response>
  /** Calls the API and gives what `read` makes of the answer, or why there is nothing. Never rejects. */
  json: <Body extends object>(path: string, options?: ReadOptions<Body>) => Promise<Body | Failure>
}

export type RequestOptions = Omit<RequestInit, 'body' | 'headers' | 'credentials' | 'signal'> & {
  /** Records and lists travel as JSON, texts as they are. */
  body?: unknown
}

export type ReadOptions<Body> = RequestOptions & {
  /** What the answer must have to be a result. Without it, an answer that tells of no error is one. */
  read?: Read<Body>
}

/** How long the service may take to answer, in milliseconds. */
const REQUEST_TIMEOUT = 30_000
/** The status with which the service itself reports a timeout. */
const TIMEOUT_STATUS = 408

/** Each call reads the session, the language and the server anew, before its first `await`. */
export function createRequest({ getState }: Pick<StoreHandle, 'getState'>): Request {
  async function send(path: string, options: RequestOptions, signal: AbortSignal) {
    const { auth, settings } = getState()
    const server = (getServerEditEnabled() && settings.customServerUrl) || getApiUrl()
    if (!server) throw new Error('The address of the service is not known yet')
    const language = settings.locale?.fullCode
    const url = `${server}${language ? `/${language}` : ''}${path}`
    const prefetched = auth || options.method ? undefined : takePrefetched(url)
    if (prefetched) return prefetched
    return fetch(url, {
      ...options,
      body: encode(options.body),
      credentials: 'include',
      headers: getHeaders(auth),
      signal,
    })
  }

  const call = (path: string, options: RequestOptions = {}) =>
    withTimeout(
      (signal) => send(path, options, signal),
      () => new Response('{}', { status: TIMEOUT_STATUS }),
    )

  async function receive(path: string, options: RequestOptions, signal: AbortSignal) {
    const response = await send(path, options, signal)
    const { status } = response
    const hasNoBody = status === 201 || status === 204
    const body: unknown = await response.json().catch(() => (hasNoBody ? {} : undefined))
    makeIdsTexts(body)
    return { status, body }
  }

  async function json<Body extends object>(
    path: string,
    { read = accepted<Body>, ...options }: ReadOptions<Body> = {},
  ) {
    const isSameSession = watchSession({ getState })
    const { status, body } = await withTimeout(
      (signal) => receive(path, options, signal),
      () => ({ status: TIMEOUT_STATUS, body: {} }),
    ).catch(() => ({ status: 0, body: {} }))

    const isTaken = status >= 200 && status < 400
    const result = isTaken ? read(body, status) : undefined
    if (result) return result
    const isReadable = body !== undefined
    if (isTaken || !isReadable) {
      const reason = isReadable ? 'something is missing' : 'no JSON'
      console.warn(`The answer to ${path} (${status}) is of no use:`, reason)
    }
    // A late refusal may concern a session that ended meanwhile.
    return new Failure(body, status, status === 401 && isReadable && isSameSession())
  }

  return Object.assign(call, { json })
}

async function withTimeout<T>(
  work: (signal: AbortSignal) => Promise<T>,
  getLate: () => T,
): Promise<T> {
  const stop = new AbortController()
  let timer: ReturnType<typeof setTimeout> | undefined
  const late = new Promise<T>((resolve) => {
    timer = setTimeout(() => {
      resolve(getLate())
      stop.abort()
    }, REQUEST_TIMEOUT)
  })
  return Promise.race([work(stop.signal), late]).finally(() => clearTimeout(timer))
}

const encode = (body: unknown) =>
  body === undefined || typeof body === 'string' ? body : JSON.stringify(body)

const getHeaders = (auth: AuthRecord | null) => {
  // Browsers refuse characters beyond ASCII in a header.
  const user = [auth?.email, auth?.id].find((name) => name && /^[ -~]+$/.test(name))
  return {
    'Cache-Control': 'no-cache, no-store, must-revalidate',
    'Content-Type': 'application/json',
    'secret-key': getApiKey() ?? '',
    Authorization: auth ? `Bearer ${auth.token}` : '',
    Expires: '0',
    Pragma: 'no-cache',
    'X-Client-Type': 'mobile',
    'X-Client-Version': VERSION,
    'User-Agent': `OmbrixMobileApp/${VERSION} (${Platform.OS} ${Platform.Version})`,
    ...(user && { 'X-User': user }),
  }
}
