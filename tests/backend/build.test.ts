/*
 * Serves a temporary build folder through `serve` and checks over HTTP which encoding and cache
 * header a path gets for a given `Accept-Encoding`. The setup writes a page, a script and the
 * script's brotli twin before the server starts, and all cases then share that one server and
 * folder.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import type { Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { brotliCompressSync } from 'node:zlib'
import { serve } from '../../backend/main'

const dir = mkdtempSync(join(tmpdir(), 'build-'))
let server: Server

beforeAll(async () => {
  mkdirSync(join(dir, 'assets'))
  writeFileSync(join(dir, 'index.html'), 'The page')
  writeFileSync(join(dir, 'assets/app-a1b2c3d4.js'), 'The script')
  writeFileSync(join(dir, 'assets/app-a1b2c3d4.js.br'), brotliCompressSync('The script'))
  server = await serve(dir)
})
afterAll(() => {
  server.close()
  // `close` stops new connections but does not cut active ones, so those are ended here before the
  // folder goes.
  server.closeAllConnections()
  rmSync(dir, { recursive: true })
})

const forGood = expect.stringContaining('immutable')
const config = expect.stringContaining('base_api_url')

test.each([
  ['/', 'br', ['The page', null, 'no-cache']],
  ['/assets/app-a1b2c3d4.js', 'gzip, br', ['The script', 'br', forGood]],
  ['/assets/app-a1b2c3d4.js', 'identity', ['The script', null, forGood]],
  ['/remote-config', 'gzip, br', [config, 'br', null]],
  ['/remote-config', 'gzip', [config, 'gzip', null]],
])('%s travels small to callers that accept %s', async (path, accepted, expected) => {
  const { port } = server.address() as AddressInfo
  const response = await fetch(`http://localhost:${port}${path}`, {
    headers: { 'Accept-Encoding': accepted },
  })
  const { headers } = response
  // `fetch` has already unpacked the body, so plain text is compared while the header still names
  // the encoding sent.
  const text = await response.text()
  expect([text, headers.get('content-encoding'), headers.get('cache-control')]).toEqual(expected)
})
