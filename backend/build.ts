import { statSync } from 'node:fs'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { extname, join, sep } from 'node:path'
import { Answer, notFound, Refusal } from './answer'
import { send, settle } from './send'

const TYPES: Readonly<Record<string, string>> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.txt': 'text/plain; charset=utf-8',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.mp4': 'video/mp4',
  '.ico': 'image/x-icon',
}

/** Sends a file of the exported build. An address that names no file gets the app's page, which has its own routes. */
export async function sendBuild(root: string, request: IncomingMessage, response: ServerResponse) {
  await send(request, response, await settle(response, () => find(root, request)))
}

function find(root: string, { method = 'GET', url = '/' }: IncomingMessage) {
  if (method !== 'GET' && method !== 'HEAD') throw new Refusal(405, 'This page can only be read.')
  const { pathname } = new URL(`http://localhost${url}`)
  const asked = join(root, decode(pathname))
  const isInside = asked.startsWith(root + sep)
  const file = isInside && isFile(asked) ? asked : join(root, 'index.html')
  const missing = (file !== asked && extname(asked) in TYPES) || !isFile(file)
  if (missing) throw notFound()
  const type = TYPES[extname(file)] ?? 'application/octet-stream'
  // The names of assets have a hash of their content. Other files can change under the same name.
  const isForGood = file.startsWith(join(root, 'assets/'))
  const caching = isForGood ? 'max-age=31536000, immutable' : 'no-cache'
  return new Answer(200, { type, file }, { 'Cache-Control': caching })
}

/** `statSync` throws if an address can't be a path: it may be too long, or go on after the name of a file. */
function isFile(path: string) {
  try {
    return statSync(path).isFile()
  } catch {
    return false
  }
}

function decode(path: string) {
  try {
    return decodeURIComponent(path).replaceAll('\0', '')
  } catch {
    return path
  }
}
