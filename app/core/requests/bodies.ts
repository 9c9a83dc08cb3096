import { isString } from 'es-toolkit'
import type { ErrorBody, One, Page, TrendingSearch } from '../api'
import { withTextId } from '../ids'

/** Validates the body of an answer, which is undefined if it isn't JSON. Returns it if the caller can rely on it. */
export type Read<Body> = (body: unknown, status: number) => Body | undefined

type Fields = Record<string, unknown>
export const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** Makes all ids strings. This mutates the value, since a page has thousands of fields. */
export function makeIdsTexts(value: unknown) {
  if (Array.isArray(value)) value.forEach(makeIdsTexts)
  else if (isRecord(value)) {
    for (const name of Object.keys(value)) {
      value[name] = withTextId(name, value[name])
      makeIdsTexts(value[name])
    }
  }
}

/** Any answer that tells of no error. */
export function accepted<Body extends object>(body: unknown): Body | undefined {
  const fields = Object(body) // Some services say "OK" or null.
  const { errors, error_messages, error }: ErrorBody = fields
  return body === undefined || errors || error_messages || error ? undefined : fields
}

/** For changes whose answer may be empty or no JSON: only an error means that they were refused. */
export const anything = (body: unknown) => accepted(body ?? {})

const isWhole = (record: unknown) =>
  isRecord(record) && typeof record['id'] === 'string' && isRecord(record['attributes'])

/** One record, and what may come with it. */
export function one<R, Included = object>(body: unknown) {
  const answer = accepted<One<R> & { included?: readonly Included[] }>(body)
  if (!answer || !isWhole(answer.data)) return
  const { included } = answer
  return { ...answer, included: Array.isArray(included) ? included.filter(isWhole) : undefined }
}

type List<R> = { data: readonly R[] }

/** Several records. A broken one is left out, for the sake of the others. */
export const many = <R, Body extends List<R> = Page<R>>(body: unknown) =>
  filter<Body>(body, isWhole)

/** The same for searches, which have no ids and attributes. */
export const searches = (body: unknown) =>
  filter<Page<TrendingSearch>>(
    body,
    (search) => isRecord(search) && isString(search['query']) && search['query'] !== '',
  )

function filter<Body extends List<unknown>>(body: unknown, isKept: (item: unknown) => boolean) {
  const answer = accepted<Body>(body)
  if (!Array.isArray(answer?.data)) return
  const data = answer.data.filter(isKept)
  // An answer with nothing but broken records is a failure, not an empty list.
  return data.length || !answer.data.length ? { ...answer, data } : undefined
}
