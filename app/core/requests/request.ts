import { Platform } from 'react-native'
import { takeFirstAnswer } from '../../platform/headStart'
import type { AuthRecord } from '../actions'
import type { ErrorBody } from '../api'
import { getApiKey, getApiUrl, getServerEditEnabled, VERSION } from '../config'
import type { StoreHandle } from '../store'
import { Failure } from './failure'
import { watchSession } from './session'

export interface Request {
  /** Calls the API: `path` begins with "/". Rejects without a connection; the answer is not checked. */
  (path: string, options?: RequestOptions): Promise<Response>
  /** Calls the API and gives the body of the answer, or why there is none. Never rejects. */
  json: <Body>(path: string, options?: RequestOptions) => Promise<Body | Failure>
}

export type RequestOptions = Omit<RequestInit, 'body' | 'headers' | 'credentials'> & {
  /** Records and lists travel as JSON, texts as they are. */
  body?: unknown
}

/** Each call reads the session, the language and the server anew, before its first wait. */
export function createRequest({ getState }: Pick<StoreHandle, 'getState'>): Request {
  const call = async (path: string, options: RequestOptions = {}) => {
    const { auth, settings } = getState()
    const server = (getServerEditEnabled() && settings.customServerUrl) || getApiUrl()
    if (!server) throw new Error('The address of the service is not known yet')
    const language = settings.locale?.fullCode
    const url = `${server}${language ? `/${language}` : ''}${path}`
    const firstAnswer = auth || options.method ? undefined : takeFirstAnswer(url)
    if (firstAnswer) return firstAnswer
    return fetch(url, {
      ...options,
      body: encode(options.body),
      credentials: 'include',
      headers: getHeaders(auth),
    })
  }

  const json = async <Body>(path: string, options?: RequestOptions) => {
    const isSameSession = watchSession({ getState })
    let status = 0
    let body: ErrorBody
    try {
      const response = await call(path, options)
      status = response.status
      body = (await response.json()) ?? {}
    } catch (error) {
      // These two may come without a body; any other answer that can't be read is as good as none.
      if (status === 201 || status === 204) return {} as Body
      if (status) console.warn(`The answer to ${path} (${status}) is unreadable:`, error)
      return new Failure({}, status)
    }
    if (status < 400 && !hasErrors(body)) return body as Body
    // A late refusal may concern a session that ended meanwhile.
    return new Failure(body, status, status === 401 && isSameSession())
  }

  return Object.assign(call, { json })
}

const hasErrors = (body: ErrorBody) => Boolean(body.errors || body.error_messages || body.error)

const encode = (body: unknown) =>
  body === undefined || typeof body === 'string' ? body : JSON.stringify(body)

const getHeaders = (auth: AuthRecord | null) => {
  // Browsers refuse other letters in a header.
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
