import type { IncomingMessage } from 'node:http'
import { Refusal } from './answer'

const LIMIT = 5_000_000

/** The JSON body; an empty one counts as `{}`, as the app sends its content type with every call. */
export async function readBody(request: IncomingMessage): Promise<unknown> {
  const parts: Buffer[] = []
  let size = 0
  for await (const part of request) {
    parts.push(part)
    size += part.length
    if (size > LIMIT) throw new Refusal(413, 'This is too much at once.')
  }
  const text = Buffer.concat(parts).toString('utf8')
  if (!text.trim()) return {}
  try {
    return JSON.parse(text)
  } catch {
    throw new Refusal(400, 'The request could not be read.')
  }
}

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
