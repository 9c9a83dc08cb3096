import { statSync } from 'node:fs'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { extname, join, sep } from 'node:path'
import { Answer } from './answer'
import { send } from './send'

const TYPES: Readonly<Record<string, string>> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.mp4': 'video/mp4',
  '.ico': 'image/x-icon',
}

/** A file of the exported build. An address that names none gives the app itself, which knows its routes. */
export async function sendBuild(root: string, request: IncomingMessage, response: ServerResponse) {
  const { pathname } = new URL(`http://localhost${request.url ?? '/'}`)
  const asked = join(root, decode(pathname))
  const isInside = asked.startsWith(root + sep)
  const file = isInside && isFile(asked) ? asked : join(root, 'index.html')
  const missing = (file !== asked && extname(asked) in TYPES) || !isFile(file)
  const answer = missing
    ? new Answer(404)
    : new Answer(200, { type: TYPES[extname(file)] ?? 'application/octet-stream', file })
  await send(request, response, answer).catch(() => response.destroy())
}

const isFile = (path: string) => statSync(path, { throwIfNoEntry: false })?.isFile() ?? false

function decode(path: string) {
  try {
    return decodeURIComponent(path).replaceAll('\0', '')
  } catch {
    return path
  }
}
