/*
 * Finds the handler for a method and a path. The table of routes is split into segments and sorted
 * once, from strict to loose, and each request then takes the first row that matches. Paths are
 * cut at slashes only, so a query has to be removed before.
 */
import type { Handler, Routes } from './call'

type Row = { method: string; segments: readonly string[]; handler: Handler }
export type Match = { handler: Handler; params: Record<string, string> }

/** Finds the handler of a path. Fixed words win over parameters, which may follow a sign (`@:name`); `*` at the end takes the rest. */
export function createRouter(routes: Routes) {
  const rows = Object.entries(routes).map(([address, handler]): Row => {
    const [method = '', path = ''] = address.split(' ')
    return { method, segments: split(path), handler }
  })
  // The sort is stable: rows of equal looseness keep the order of the table.
  rows.sort((a, b) => looseness(a) - looseness(b))

  return (method: string, path: string): Match | undefined => {
    const asked = split(path)
    for (const row of rows) {
      // HEAD is also answered by GET handlers.
      if (row.method !== method && !(method === 'HEAD' && row.method === 'GET')) continue
      const params = matchSegments(row.segments, asked)
      if (params) return { handler: row.handler, params }
    }
    return undefined
  }
}

/**
 * Empty parts are dropped, so slashes at the end or doubled ones make no difference.
 */
const split = (path: string) => path.split('/').filter(Boolean)
const looseness = ({ segments }: Row) =>
  segments.filter((segment) => segment.includes(':')).length + (segments.at(-1) === '*' ? 100 : 0)

function matchSegments(pattern: readonly string[], asked: readonly string[]) {
  const open = pattern.at(-1) === '*'
  if (open ? asked.length < pattern.length : asked.length !== pattern.length) return undefined
  const params: Record<string, string> = {}
  for (const [index, segment] of pattern.entries()) {
    const value = asked[index] ?? ''
    const [fixed = '', name] = segment.split(':')
    if (segment === '*') params['rest'] = asked.slice(index).map(decode).join('/')
    else if (name && value.startsWith(fixed)) params[name] = decode(value.slice(fixed.length))
    else if (segment !== value) return undefined
  }
  return params
}

/** Wrongly encoded addresses name nothing that exists: leave them as they are. */
function decode(segment: string) {
  try {
    return decodeURIComponent(segment)
  } catch {
    return segment
  }
}
