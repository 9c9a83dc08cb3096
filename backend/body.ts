import type { IncomingMessage } from 'node:http'
import { Refusal } from './answer'

const MAX_BYTES = 5_000_000
const MAX_DEPTH = 100

/** The JSON body; an empty one counts as `{}`, as the app sends its content type with every call. */
export async function readBody(request: IncomingMessage): Promise<unknown> {
  const parts: Buffer[] = []
  let size = 0
  // The connection stays open, so that a caller who sends too much gets an answer.
  for await (const part of request.iterator({ destroyOnReturn: false })) {
    parts.push(part)
    size += part.length
    if (size > MAX_BYTES) throw new Refusal(413, 'This is too much at once.')
  }
  const text = Buffer.concat(parts).toString('utf8')
  if (!text.trim()) return {}
  const body = parse(text)
  if (isDeeper(body, MAX_DEPTH)) throw unreadable()
  return body
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    throw unreadable()
  }
}

const unreadable = () => new Refusal(400, 'The request could not be read.')

/** Whether a value has too many levels. No call needs nearly as many, and recursive functions fail at thousands. */
const isDeeper = (value: unknown, levels: number): boolean =>
  typeof value === 'object' &&
  value !== null &&
  (levels === 0 || Object.values(value).some((part) => isDeeper(part, levels - 1)))

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
