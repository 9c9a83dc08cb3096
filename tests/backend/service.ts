import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import type { Server } from 'node:http'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { serve } from '../../backend/main'
import type { Settings } from '../../backend/settings'

// biome-ignore lint/suspicious/noExplicitAny: answers are looked into freely, as the expectations check them
type Json = any
export type Reply = { status: number; headers: Headers; json: Json; text: string }

export const MAYA = 'maya@example.com'
export const NEW = 'new@example.com'

/** A server of its own for each test file, and a way to call it as anyone. */
export function startService(settings?: Partial<Settings>) {
  const build = mkdtempSync(join(tmpdir(), 'build-'))
  writeFileSync(join(build, 'index.html'), '<title>The app</title>')
  let server: Server
  let origin = ''
  const tokens = new Map<string, string>()

  beforeAll(async () => {
    server = await serve(build, 0, {
      password: 'secret-word',
      uploads: join(build, 'uploads'),
      ...settings,
    })
    const address = server.address()
    if (typeof address === 'object') origin = `http://localhost:${address?.port}`
  })
  afterAll(() => {
    server.close()
    server.closeAllConnections()
    rmSync(build, { recursive: true })
  })

  /** `call` is a method and a path; `as` the e-mail of who calls. */
  async function ask(call: string, as?: string, body?: unknown, headers?: object): Promise<Reply> {
    const [method, path = ''] = call.split(' ')
    const response = await fetch(path.startsWith('http') ? path : origin + path, {
      method,
      headers: {
        'Content-Type': 'application/json',
        Authorization: as ? `Bearer ${await tokenOf(as)}` : '',
        ...headers,
      },
      body: body === undefined ? undefined : JSON.stringify(body),
    })
    const text = await response.text()
    const isJson = response.headers.get('content-type')?.startsWith('application/json')
    return {
      status: response.status,
      headers: response.headers,
      text,
      json: isJson ? JSON.parse(text) : undefined,
    }
  }

  async function tokenOf(email: string) {
    const known = tokens.get(email)
    if (known) return known
    const { json } = await ask('POST /api/v2/auth/sign_in', undefined, {
      email,
      password: 'secret-word',
    })
    tokens.set(email, json.token)
    return json.token
  }

  return {
    ask,
    /** The records of a list, all pages of it. */
    async list(path: string, as?: string): Promise<Json[]> {
      const more = path.includes('?') ? '&' : '?'
      return (await ask(`GET ${path}${more}per_page=1000`, as)).json.data
    },
    async reset() {
      tokens.clear()
      await ask('POST /stand-in/reset')
    },
  }
}
