/** Ids are strings in the whole app; others may send them as numbers. Returns the value that a field should have. */
export function withTextId(name: string, value: unknown): unknown {
  if (typeof value === 'number') return isId(name) ? String(value) : value
  return Array.isArray(value) && isId(name) ? value.map((item) => withTextId(name, item)) : value
}

const isId = (name: string) => /(^|_)u?ids?$/.test(name)
