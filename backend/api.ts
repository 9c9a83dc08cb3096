import type { IncomingMessage, ServerResponse } from 'node:http'
import { setTimeout as wait } from 'node:timers/promises'
import { VALID_LOCALES } from '../app/core/texts/locales'
import { Answer, notFound, Refusal } from './answer'
import { isRecord, readBody } from './body'
import type { Call, Handler } from './call'
import { emptyLists, type Fault, stagedAnswer } from './control/faults'
import { log, mask } from './control/log'
import { createRouter } from './router'
import { routes } from './routes'
import { allowBrowsers, send, settle } from './send'
import { createService, type LoggedRequest } from './service'
import { describeSignIn, readSettings, type Settings } from './settings'

/** Answers a request and returns `true`, or returns `false` if the address belongs to the app. */
export type Api = (request: IncomingMessage, response: ServerResponse) => boolean

const LANGUAGE = new RegExp(`^/(${VALID_LOCALES.join('|')})(?=/)`)
/** Addresses below these belong to the service, even if they don't exist. */
const OWN = /^\/(api|stand-in|files|upload-target|collector|maps\/api)\//

export function createApi(given?: Partial<Settings>): Api {
  const service = createService(readSettings(given))
  const find = createRouter(routes)

  return (request, response) => {
    const { method = 'GET', headers } = request
    const address = `http://${headers.host ?? 'localhost'}${request.url ?? '/'}`
    if (!URL.canParse(address)) {
      void send(request, response, new Refusal(400, 'This address is not valid.').toAnswer())
      return true
    }
    const url = new URL(address)
    const [, language = null] = LANGUAGE.exec(url.pathname) ?? []
    const path = url.pathname.replace(LANGUAGE, '')
    const match = find(method, path)
    if (!match && method !== 'OPTIONS' && !OWN.test(path)) return false

    const token = headers.authorization?.replace(/^Bearer /, '') ?? ''
    const call: Call = {
      service,
      world: service.world,
      me: service.world.users.get(service.sessions.get(token) ?? ''),
      token,
      origin: url.origin,
      path,
      language,
      params: match?.params ?? {},
      query: url.searchParams,
      body: {},
      request,
    }
    allowBrowsers(request, response)
    if (method === 'OPTIONS') response.writeHead(204).end()
    else void handle(call, match?.handler, response)
    return true
  }
}

/** Starts the service for the development servers. */
export function startApi(): Api {
  console.log(describeSignIn())
  return createApi()
}

async function handle(call: Call, handler: Handler | undefined, response: ServerResponse) {
  const { request, path, me, service } = call
  const { method = 'GET' } = request
  const entry = log(call)
  const fault = path.startsWith('/stand-in/')
    ? undefined
    : service.faults.take({ method, path, userId: me?.id })

  const answer = await settle(response, async () => {
    await readInto(call, entry)
    if (fault?.delay_ms) await wait(fault.delay_ms, undefined, { ref: false })
    if (fault?.hang || fault?.drop === 'before') return undefined
    return answerTo(call, handler, fault)
  })
  if (answer) {
    entry.status = answer.status
    // A body that the call hasn't read would block the connection.
    request.resume()
    await send(request, response, answer, fault?.drop === 'midway')
  } else if (fault?.drop) {
    request.socket.destroy()
  }
}

/** Reads the JSON body of a call. Forms with files are left to the calls that expect them. */
async function readInto(call: Call, entry: LoggedRequest) {
  if (call.request.headers['content-type']?.startsWith('multipart/')) return
  const body = await readBody(call.request)
  entry.body = mask(body)
  call.body = isRecord(body) ? body : {}
}

async function answerTo(call: Call, handler: Handler | undefined, fault: Fault | undefined) {
  const instead = fault && stagedAnswer(fault)
  if (instead) return instead
  if (call.service.maintenance && call.path.startsWith('/api/')) {
    throw new Refusal(503, 'Ombrix is being looked after. Please come back in a moment.')
  }
  if (!handler) throw notFound()
  const result = await handler(call)
  const { status, content, headers } = result instanceof Answer ? result : plain(result)
  const isEmptied = fault?.empty && content && 'json' in content
  return new Answer(status, isEmptied ? { json: emptyLists(content.json) } : content, {
    ...headers,
    ...fault?.headers,
  })
}

const plain = (json: unknown) => (json ? new Answer(200, { json }) : new Answer(204))
