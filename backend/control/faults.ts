import { validateHeaderName, validateHeaderValue } from 'node:http'
import { Answer, invalid } from '../answer'
import { isRecord } from '../body'

/** Makes calls fail in a chosen way. Without `method` and `path` it applies to every API call. */
export type Fault = {
  id: string
  method?: string
  /** `*` stands for one segment, `**` for the rest. */
  path?: string
  user_id?: string
  skip?: number
  times?: number
  delay_ms?: number
  /** `status` and `body` replace the normal answer, `headers` are added to it. */
  status?: number
  headers?: Record<string, string>
  /** A text is sent as it is, anything else as JSON. */
  body?: unknown
  drop?: 'before' | 'midway'
  hang?: boolean
  empty?: boolean
}

type Asked = { method: string; path: string; userId?: string }

export function createFaults() {
  let rules: Fault[] = []
  let count = 0

  return {
    add(rule: Readonly<Record<string, unknown>>) {
      const fault = { ...readFault(rule), id: String(++count) }
      rules.push(fault)
      return fault.id
    },
    list: () => rules,
    clear() {
      rules = []
    },
    /** The first rule that applies to this call. A rule that has done its work is removed. */
    take(asked: Asked) {
      for (const rule of rules) {
        if (rule.times === 0 || !matches(rule, asked)) continue
        if (rule.skip) {
          rule.skip--
          continue
        }
        if (rule.times !== undefined && --rule.times === 0) {
          rules = rules.filter((other) => other !== rule)
        }
        return rule
      }
      return undefined
    },
  }
}

function matches({ method, path = '/api/**', user_id }: Fault, asked: Asked) {
  if (method && method.toUpperCase() !== asked.method) return false
  if (user_id !== undefined && user_id !== asked.userId) return false
  const pattern = path
    .replace(/\/$/, '')
    .replace(/[.+?^${}()|[\]\\]/g, '\\$&')
    .replace(/\*\*|\*/g, (stars) => (stars === '**' ? '.*' : '[^/]+'))
  return new RegExp(`^${pattern}/?$`).test(asked.path)
}

/** The longest delay that `setTimeout` takes. */
const MAX_DELAY = 2 ** 31 - 1

const KINDS = new Map<string, (value: unknown) => boolean>([
  ['method', isText],
  ['path', isText],
  ['user_id', isText],
  ['skip', isCount],
  ['times', isCount],
  ['delay_ms', (value) => isCount(value) && Number(value) <= MAX_DELAY],
  ['status', (value) => isCount(value) && Number(value) >= 200 && Number(value) < 600],
  ['headers', (value) => isRecord(value) && Object.entries(value).every(isHeader)],
  ['body', () => true],
  ['drop', (value) => value === 'before' || value === 'midway'],
  ['hang', (value) => typeof value === 'boolean'],
  ['empty', (value) => typeof value === 'boolean'],
])

/** Throws for a misspelt rule, which would otherwise silently test nothing. */
function readFault(rule: Readonly<Record<string, unknown>>): Omit<Fault, 'id'> {
  for (const [key, value] of Object.entries(rule)) {
    if (!KINDS.get(key)?.(value)) throw invalid(`A fault can't have this value: ${key}.`)
  }
  return rule
}

function isText(value: unknown) {
  return typeof value === 'string'
}
function isCount(value: unknown) {
  return Number.isInteger(value) && Number(value) >= 0
}
function isHeader([name, value]: [string, unknown]) {
  try {
    validateHeaderName(name)
    validateHeaderValue(name, String(value))
    return isText(value)
  } catch {
    return false
  }
}

/** What the fault sends in place of the normal answer, if anything. */
export function stagedAnswer(fault: Fault) {
  if (fault.status === undefined && fault.body === undefined) return undefined
  const { status = 200, headers } = fault
  const { body = status < 400 ? {} : { error_messages: ['This was not possible.'] } } = fault
  if (status === 204 || status === 304) return new Answer(status, undefined, headers)
  const bytes = typeof body === 'string' && Buffer.from(body)
  return new Answer(status, bytes ? { type: 'text/html', bytes } : { json: body }, headers)
}

/** The normal answer, with nothing in its lists. */
export function emptyLists(json: unknown): unknown {
  if (Array.isArray(json)) return []
  if (!isRecord(json) || !Array.isArray(json['data'])) return json
  const { pagination } = json
  if (!isRecord(pagination)) return { ...json, data: [] }
  return {
    ...json,
    data: [],
    pagination:
      'cursor' in pagination
        ? { ...pagination, more_data: false }
        : { current_page: 1, total_pages: 1, total_results: 0 },
  }
}
