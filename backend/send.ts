/*
 * Writes answers to HTTP responses, whole or in part. `send` runs `write` inside `settle`, which
 * turns whatever is thrown into another answer, and that one is sent in its place as long as no
 * headers have gone out. `write` therefore does its checks before `writeHead`. Files and bytes in
 * memory are read through the same small `Source`, whose ranges include their last byte.
 */
import { createReadStream, statSync } from 'node:fs'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { Readable } from 'node:stream'
import { pipeline } from 'node:stream/promises'
import { type Answer, type Content, Refusal } from './answer'
import { compress } from './compress'

const METHODS = 'GET, HEAD, POST, PUT, PATCH, DELETE, OPTIONS'
const REQUEST_HEADERS =
  'authorization, cache-control, content-type, expires, pragma, secret-key, range, user-agent, x-client-type, x-client-version, x-user'

/** CORS. The app sends credentials, so browsers want the page's own origin by name. */
export function allowBrowsers(request: IncomingMessage, response: ServerResponse) {
  // The allowed origin below repeats that of the request, so caches must keep answers to different
  // origins apart. This also holds for answers to requests without one.
  response.setHeader('Vary', 'Origin')
  if (request.headers.origin) {
    response.setHeader('Access-Control-Allow-Origin', request.headers.origin)
  }
  response.setHeader('Access-Control-Allow-Credentials', 'true')
  response.setHeader('Access-Control-Allow-Methods', METHODS)
  response.setHeader('Access-Control-Allow-Headers', REQUEST_HEADERS)
  response.setHeader(
    'Access-Control-Expose-Headers',
    'X-Maintenancemode, Content-Type, Content-Length',
  )
}

/** What `work` gives, or an answer that says why it failed: one odd request must not end the process. */
export async function settle<T>(
  response: ServerResponse,
  work: () => T | Promise<T>,
): Promise<T | Answer> {
  try {
    // Without `await`, a rejected promise would leave the `try` and never reach the `catch`.
    return await work()
  } catch (problem) {
    if (problem instanceof Refusal) return problem.toAnswer()
    // A caller who went away halfway is no bug.
    if (!response.destroyed) console.error(problem)
    return new Refusal(500, 'Something went wrong on our side.').toAnswer()
  }
}

/** Writes an answer, or the requested range of it. `broken` stops halfway and cuts the connection. */
export async function send(
  request: IncomingMessage,
  response: ServerResponse,
  answer: Answer,
  broken = false,
): Promise<void> {
  // `write` gives nothing when it succeeds, so any value here is the answer to a failure.
  const failure = await settle(response, () => write(request, response, answer, broken))
  if (!failure) return
  // Once the answer has begun, only a closed connection can tell the caller of the failure.
  if (response.headersSent || response.destroyed) response.destroy()
  else await send(request, response, failure)
}

async function write(
  request: IncomingMessage,
  response: ServerResponse,
  { status, content, headers }: Answer,
  broken: boolean,
) {
  // Sizes and ranges below refer to the content that `compress` returns. A file that cannot be
  // opened for its size throws here, early enough for a proper error answer.
  const { type, size, read } = open(content && compress(request, response, content))
  if (type) response.setHeader('Content-Type', type)
  for (const [name, value] of Object.entries(headers)) response.setHeader(name, value)

  const isFile = content && !('json' in content)
  const range = status === 200 && isFile && readRange(request, size)
  if (range === 'outside') {
    // Headers set on the response stay when `send` writes the refusal, so the 416 answer still
    // tells the real size.
    response.setHeader('Content-Range', `bytes */${size}`)
    throw new Refusal(416, 'The file ends before that.')
  }
  // `end` is the last byte itself: 1000 bytes run from 0 to 999, and the length is `end - start +
  // 1`. Empty content gives an end of -1 and a length of 0.
  const { start, end } = range || { start: 0, end: size - 1 }
  if (isFile) response.setHeader('Accept-Ranges', 'bytes')
  if (range) response.setHeader('Content-Range', `bytes ${start}-${end}/${size}`)
  if (content) response.setHeader('Content-Length', end - start + 1)
  response.writeHead(range ? 206 : status)

  // HEAD gets the headers, with the full length, but no body. Empty content is not read either, as
  // -1 is no valid end for a file stream.
  const isRead = request.method !== 'HEAD' && size > 0
  if (broken) {
    // Of bytes 0 to 999, those up to 499 are sent although the header promised 1000. `end: false`
    // keeps the response unfinished, and `destroySoon` closes the socket after the written data
    // has left.
    const half = start + Math.floor((end - start) / 2)
    if (isRead && half < end) await pipeline(read(start, half), response, { end: false })
    response.socket?.destroySoon()
  } else if (isRead) {
    await pipeline(read(start, end), response)
  } else {
    response.end()
  }
}

type Source = { type: string; size: number; read: (start: number, end: number) => Readable }

function open(content?: Content): Source {
  if (!content) return { type: '', size: 0, read: () => Readable.from([]) }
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
    // `subarray` excludes its end, unlike `createReadStream`, hence the `+ 1`.
    read: (start, end) => Readable.from([bytes.subarray(start, end + 1)]),
  }
}

/** Range requests: players seek by asking for parts of a file. */
function readRange(request: IncomingMessage, size: number) {
  // Only a single range matches. Several at once, or another unit, count as no range, and the
  // whole file is sent.
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(request.headers.range ?? '') ?? []
  if (!first && !last) return undefined
  // Without a first number, the last one counts from the end: `bytes=-500` of 2000 bytes starts at
  // 1500.
  const start = first ? Number(first) : Math.max(0, size - Number(last))
  // An end beyond the file is lowered to its last byte: `bytes=0-9999` of 2000 bytes ends at 1999.
  // `bytes=5000-` then starts after the end and is outside.
  const end = first && last ? Math.min(Number(last), size - 1) : size - 1
  return start > end ? 'outside' : { start, end }
}
