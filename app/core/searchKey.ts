/** Names a search: its words and, if it has any, its filters. Equal searches have equal keys. */

export type SearchFilters = {
  readonly orientation: string | null
  readonly size: string | null
  readonly color: string | null
  /** Without it, the most popular come first. */
  readonly sort?: string
}

export const noFilters: SearchFilters = { orientation: null, size: null, color: null }

const SEPARATOR = '<|>'

export const termsKey = (terms = '') => terms.trim()

export function createKey(terms?: string, filters?: Partial<SearchFilters>): string {
  const fields = Object.entries(filters ?? {})
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .map(([name, value]) => `${JSON.stringify(name)}: ${JSON.stringify(value)}`)
  return fields.length ? `${termsKey(terms)}${SEPARATOR}{${fields.join(', ')}}` : termsKey(terms)
}

export function parseKey(key: string): [terms: string, filters?: object] {
  const [terms = '', filters] = key.split(SEPARATOR)
  const read = filters === undefined ? null : parse(filters)
  return typeof read === 'object' && read ? [terms, read] : [terms]
}

/** Words may hold the separator themselves; what follows it is no filter then. */
function parse(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return null
  }
}
