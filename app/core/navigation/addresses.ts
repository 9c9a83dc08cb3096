import { type Action, navigate, search } from '../actions'
import { isSegment } from '../requests/template'
import { decode, encode } from '../texts/query'
import { readLink } from './links'
import { authScreens, type Params, paths, type RouteName } from './routes'
import { getBackStack, type RootState } from './state'

const placeholder = /:(\w+)/

/** The route's own address; undefined if it has none, or if its param is missing or can't stand in a path. */
function toAddress(name: RouteName, params: Params = {}): string | undefined {
  const path = paths.get(name)
  const param = path && placeholder.exec(path)?.[1]
  if (!param) return path
  const value = String(params[param] ?? '')
  return isSegment(value) ? path.replace(placeholder, () => encode(value)) : undefined
}

/**
 * The back stack as addresses, from the first screen to the one that shows.
 * A screen without an address of its own keeps that of the screen below it.
 */
export function getTrail(nav: RootState): readonly string[] {
  const trail: string[] = []
  for (const { routeName, params } of getBackStack(nav))
    trail.push(toAddress(routeName, params) ?? trail.at(-1) ?? '/')
  return trail
}

/** The actions that open an address from outside. An unknown one opens Home, and the sign-in a member's profile. */
export function openAddress(address: string, isMember = false): readonly Action[] {
  // Deep links come first, since their query may say more than the path, such as which comment of a post to show.
  const link = readLink(address.slice(1))
  if (link) return [navigate(link.to.destination, link.params)]
  const [path = '/'] = address.split('?')
  for (const [name, pattern] of paths) {
    const match = new RegExp(`^${pattern.replace(placeholder, '([^/]+)')}/?$`).exec(path)
    const value = match?.[1] && decode(match[1])
    if (match && isMember && authScreens.has(name)) return [navigate('Me')]
    if (match)
      return name === 'Search'
        ? openSearch(value)
        : [navigate(name, value ? { id: value } : undefined)]
  }
  return [navigate('Home')]
}

function openSearch(terms?: string) {
  const start = search(terms)
  return [start, navigate('Search', { terms, key: start.meta.key })]
}
