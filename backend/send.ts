import { createReadStream, statSync } from 'node:fs'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { Readable } from 'node:stream'
import { pipeline } from 'node:stream/promises'
import type { Answer, Content } from './answer'

const METHODS = 'GET, HEAD, POST, PUT, PATCH, DELETE, OPTIONS'
const REQUEST_HEADERS =
  'authorization, cache-control, content-type, expires, pragma, secret-key, range, user-agent, x-client-type, x-client-version, x-user'

/** The app sends credentials, so browsers want the page's own origin by name. */
export function allowBrowsers(request: IncomingMessage, response: ServerResponse) {
  response.setHeader('Vary', 'Origin')
  response.setHeader('Access-Control-Allow-Origin', request.headers.origin ?? '*')
  response.setHeader('Access-Control-Allow-Credentials', 'true')
  response.setHeader('Access-Control-Allow-Methods', METHODS)
  response.setHeader('Access-Control-Allow-Headers', REQUEST_HEADERS)
  response.setHeader(
    'Access-Control-Expose-Headers',
    'X-Maintenancemode, Content-Type, Content-Length',
  )
}

/** Writes an answer, or the asked part of it. `broken` stops halfway and cuts the connection. */
export async function send(
  request: IncomingMessage,
  response: ServerResponse,
  answer: Answer,
  broken = false,
) {
  const { content } = answer
  for (const [name, value] of Object.entries(answer.headers)) response.setHeader(name, value)
  if (!content) {
    response.writeHead(answer.status).end()
    return
  }
  const { type, size, read } = open(content)
  response.setHeader('Content-Type', type)

  const range = answer.status === 200 && !('json' in content) && readRange(request, size)
  if (range === 'outside') {
    response.writeHead(416, { 'Content-Range': `bytes */${size}` }).end()
    return
  }
  const { start, end } = range || { start: 0, end: size - 1 }
  if (!('json' in content)) response.setHeader('Accept-Ranges', 'bytes')
  if (range) response.setHeader('Content-Range', `bytes ${start}-${end}/${size}`)
  response.writeHead(range ? 206 : answer.status, { 'Content-Length': end - start + 1 })

  if (request.method === 'HEAD' || size === 0) {
    response.end()
  } else if (broken) {
    const half = start + Math.floor((end - start) / 2)
    await pipeline(read(start, half), response, { end: false })
    response.socket?.destroySoon()
  } else {
    await pipeline(read(start, end), response)
  }
}

type Source = { type: string; size: number; read: (start: number, end: number) => Readable }

function open(content: Content): Source {
  if ('file' in content) {
    const { type, file } = content
    return {
      type,
      size: statSync(file).size,
      read: (start, end) => createReadStream(file, { start, end }),
    }
  }
  const [type, bytes] =
    'json' in content
      ? ['application/json; charset=utf-8', Buffer.from(JSON.stringify(content.json))]
      : [content.type, content.bytes]
  return {
    type,
    size: bytes.length,
    read: (start, end) => Readable.from([bytes.subarray(start, end + 1)]),
  }
}

/** Players seek by asking for parts of a file. */
function readRange(request: IncomingMessage, size: number) {
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(request.headers.range ?? '') ?? []
  if (!first && !last) return undefined
  const start = first ? Number(first) : Math.max(0, size - Number(last))
  const end = first && last ? Math.min(Number(last), size - 1) : size - 1
  return start > end ? 'outside' : { start, end }
}
