import { existsSync } from 'node:fs'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { brotliCompressSync, constants, gzipSync } from 'node:zlib'
import type { Content } from './answer'

/** The encodings, the best one first. The build has written compressed copies of its files, with these endings. */
const encodings = [
  {
    encoding: 'br',
    ending: '.br',
    // A fast level, since these texts are compressed for each answer.
    compress: (text: string) =>
      brotliCompressSync(text, { params: { [constants.BROTLI_PARAM_QUALITY]: 4 } }),
  },
  { encoding: 'gzip', ending: '.gz', compress: (text: string) => gzipSync(text) },
]

/** The content in the best compression that the caller accepts. */
export function compress(
  request: IncomingMessage,
  response: ServerResponse,
  content: Content,
): Content {
  const accepted = String(request.headers['accept-encoding']).split(/\s*,\s*/)
  const way = encodings.find(({ encoding }) => accepted.includes(encoding))
  if (!way || 'bytes' in content || request.headers.range) return content
  if ('file' in content && !existsSync(content.file + way.ending)) return content

  response.setHeader('Content-Encoding', way.encoding)
  response.appendHeader('Vary', 'Accept-Encoding')
  return 'file' in content
    ? { type: content.type, file: content.file + way.ending }
    : {
        type: 'application/json; charset=utf-8',
        bytes: way.compress(JSON.stringify(content.json)),
      }
}
