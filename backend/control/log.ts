import type { Call } from '../call'
import type { LoggedRequest } from '../service'

const SECRET = /password|token|nonce/i

/** Notes a request as it comes in; body and status follow. */
export function log({ service, request, path, query, me, language }: Call): LoggedRequest {
  const header = (name: string) => request.headers[name]?.toString() ?? null
  const entry = {
    method: request.method ?? 'GET',
    path,
    query: Object.fromEntries([...query.keys()].map((key) => [key, show(key, query.getAll(key))])),
    body: null,
    status: null,
    signed_in_as: me?.id ?? null,
    language,
    client_type: header('x-client-type'),
    client_version: header('x-client-version'),
    api_key: header('secret-key'),
    time: new Date().toISOString(),
  }
  if (!path.startsWith('/stand-in/')) service.requests.push(entry)
  return entry
}

/** The value of a query key; a list if the key was repeated. */
function show(key: string, [value = '', ...more]: readonly string[]) {
  if (SECRET.test(key)) return '***'
  return more.length ? [value, ...more] : value
}

/** Hides passwords and tokens, which must not be readable in the log. */
export const mask = (body: unknown): unknown =>
  JSON.parse(
    JSON.stringify(body, (key, value) => (SECRET.test(key) && value !== null ? '***' : value)),
  )
