import { isPlainObject, union } from 'es-toolkit'
import { get } from './records'

/**
 * A three-way merge: lays over a saved copy what has changed from `before` to `now`. Parts that lie as deep as `depth`
 * are taken as a whole, and so are those that the copy lacks. What stayed the identical object hasn't changed.
 */
export function layChanges(saved: unknown, before: unknown, now: unknown, depth: number): unknown {
  if (now === before) return saved
  if (depth === 0 || !isPlainObject(saved) || !isPlainObject(before) || !isPlainObject(now))
    return now

  const parts = new Map(Object.entries(saved))
  for (const key of union(Object.keys(before), Object.keys(now))) {
    const part = get(now, key)
    if (part === get(before, key)) continue
    if (part === undefined) parts.delete(key)
    else parts.set(key, layChanges(parts.get(key), get(before, key), part, depth - 1))
  }
  return Object.fromEntries(parts)
}
