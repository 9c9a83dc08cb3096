import { encode } from '../texts/query'

type Values = Readonly<Record<string, unknown>>

/** Fills ":name" in a template, such as the state key "collectionMedia.:id". What has no value stays. */
export function interpolate(template: string, values?: Values): string {
  if (!values) return template
  return template.replace(/:([^/?&|]+)/g, (placeholder, name) =>
    Object.hasOwn(values, name) && values[name] !== undefined ? String(values[name]) : placeholder,
  )
}

/** Whether a value can be a segment of a path. Even percent-encoded, "." means this folder and ".." the one above. */
export const isSegment = (value: string) => !['', '.', '..'].includes(value)

/**
 * Fills ":name" in the address of a request. A value stays the one segment or the one value of the
 * query that it stands for, whatever it holds. Throws for an id that can't be a segment.
 */
export function path(template: string, values: Readonly<Record<string, string | number>>): string {
  return template.replace(/:([a-z_]\w*)/gi, (placeholder, name, at) => {
    const value = String(Object.hasOwn(values, name) ? values[name] : '')
    const isInQuery = template.slice(0, at).includes('?')
    if (!isInQuery && !isSegment(value)) {
      throw new Error(`"${value}" can't be ${placeholder} in ${template}`)
    }
    return encode(value)
  })
}
