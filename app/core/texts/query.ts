type Value = string | number | boolean | Query | Value[]
export type Query = { [name: string]: Value }

/** Writes a query without "?". Inner records and lists become "outer[inner]"; an empty value leaves only its name. */
export function stringify(record: unknown, outer?: string): string {
  if (typeof record !== 'object' || record === null) return ''
  const pairs = Object.entries(record).map(([key, value]) => {
    const name = outer === undefined ? key : `${outer}[${key}]`
    if (typeof value === 'object' && value !== null) return stringify(value, name)
    return encode(name) + (value ? `=${encode(String(value))}` : '')
  })
  return pairs.filter(Boolean).join('&')
}

/** Reads a query, with or without its "?". Of several values with one name the first counts. */
export function parse(query: string): Query {
  const result = createRecord()
  for (const pair of query.replace(/^\?/, '').split('&').filter(Boolean)) {
    const [name = '', value = '', ...more] = pair.split('=').map(decode)
    put(result, name.replaceAll(']', '').split('['), readValue(more.length ? '' : value))
  }
  for (const [name, value] of Object.entries(result)) result[name] = makeLists(value)
  return result
}

/** Asks the image service for another size; the rest of the address stays as it is. */
export function setImgixDimensions(url: string, width?: number, height?: number) {
  const [base, ...query] = url.split('?')
  const kept = query.join('?').split('&')
  const pairs = kept.filter((pair) => pair && !/^[wh](=|$)/.test(pair))
  if (width !== undefined) pairs.push(`w=${width}`)
  if (height !== undefined) pairs.push(`h=${height}`)
  return [base, pairs.join('&')].filter(Boolean).join('?')
}

/** The names come from outside: without a prototype, "__proto__" is a name like any other. */
const createRecord = (): Query => Object.create(null)

const isRecord = (value: Value): value is Query =>
  typeof value === 'object' && !Array.isArray(value)

function put(record: Query, [step, ...steps]: string[], value: Value) {
  const name = step || String(Object.keys(record).length)
  record[name] ??= steps.length ? createRecord() : value
  const inner = record[name]
  if (steps.length && isRecord(inner)) put(inner, steps, value)
}

/** A record whose names are all numbers was written as a list. */
function makeLists(value: Value): Value {
  if (!isRecord(value)) return value
  for (const [name, inner] of Object.entries(value)) value[name] = makeLists(inner)
  return Object.keys(value).every((name) => /^\d+$/.test(name)) ? Object.values(value) : value
}

function readValue(text: string) {
  if (text === 'true' || text === 'false') return text === 'true'
  const number = Number(text)
  return Number.isNaN(number) ? text : number
}

/** `encodeURIComponent` throws for half an emoji, which a text field can leave over, so that is replaced. */
export const encode = (text: string) =>
  encodeURIComponent(text.replace(/[\uD800-\uDFFF]/gu, '\uFFFD'))

/** Gives the text itself when it isn't well encoded, such as "100%". */
export function decode(text: string) {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}
