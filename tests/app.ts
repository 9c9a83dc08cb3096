import { act } from 'react'
import { type Action, AUTH_UPDATE } from '../app/core/actions'
import { configStream, remoteConfigDefaults } from '../app/core/config'
import { createStore } from '../app/core/store'
import type { Stream } from '../app/core/stream'
import { reducer } from '../app/state'
import { streamRegistry } from '../app/streams'

// Analytics reports are left out: they have tests of their own.
jest.mock('../app/core/analytics/report', () => ({ report: () => {} }))

// Tests break answers on purpose, and the app warns of them.
jest.spyOn(console, 'warn').mockImplementation(() => {})

/** A status, a body, or both as `Response.json(body, { status })`. */
export type Answer = number | object | Response | 'no connection'
type Staged = Answer | Promise<Answer>

type Options = {
  /** What the service says, to everything or to each request, such as "GET /api/v3/media/7". */
  answer?: Answer | ((request: string) => Staged)
  /** Starts signed in. */
  token?: string
}

const SERVER = 'https://service.test'

// Without this stream, each test reports the connection and requests the first loads itself.
const { rehydrate, ...streams } = streamRegistry

/** The real store and its streams over a stubbed `fetch`, with fake timers that only `settle` advances. */
export function startApp({ answer = 404, token }: Options = {}) {
  jest.useFakeTimers()
  configStream.next({ ...remoteConfigDefaults, base_api_url: SERVER })

  const requests: string[] = []
  const sent: RequestInit[] = []
  global.fetch = async (url, options = {}) => {
    const request = `${options.method ?? 'GET'} ${String(url).replace(SERVER, '')}`
    requests.push(request)
    sent.push(options)
    return toResponse(await (typeof answer === 'function' ? answer(request) : answer))
  }

  const actions: Action[] = []
  const record: Stream = (actionStream) => actionStream.subscribe((action) => actions.push(action))
  const store = createStore(reducer, { record, ...streams })
  if (token) store.dispatch({ type: AUTH_UPDATE, auth: makeSession(token) })
  actions.length = 0

  return {
    ...store,
    /** Every action that reached the streams, in their order. */
    actions,
    /** What was asked of the service, in order. */
    requests,
    /** Headers and bodies of `requests`. */
    sent,
    /** Lets a second pass, or as many milliseconds as given. Screens are drawn in between. */
    settle: async (ms = 1000) => {
      const steps = Math.max(10, ms / 100)
      for (let i = 0; i < steps; i++) await act(() => jest.advanceTimersByTimeAsync(ms / steps))
    },
  }
}

const toResponse = (answer: Answer) => {
  if (answer === 'no connection') throw new TypeError('Failed to fetch')
  if (typeof answer === 'number')
    return new Response(answer === 204 ? null : '{}', { status: answer })
  return answer instanceof Response ? answer.clone() : Response.json(answer)
}

const makeSession = (token: string) => ({
  token,
  id: '1',
  email: 'ada@service.test',
  providerId: -1,
  expires: '2100-01-01T00:00:00.000Z',
})
