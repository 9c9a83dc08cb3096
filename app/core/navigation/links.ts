import { navigate } from '../actions'
import { decode } from '../texts/query'
import type { Params, RouteName } from './routes'

type DeepLink = {
  /** How the path begins. */
  readonly route: string
  readonly destination: RouteName
  readonly idRequired: boolean
  readonly params?: Params
}

const autoPlay = { trigger: 'auto_play' }
const liveViews = { ...autoPlay, live_views: true }

/** The first match counts, so a longer beginning stands before a shorter one. */
const deepLinks: readonly DeepLink[] = [
  { route: 'blog', destination: 'Blog', idRequired: true },
  { route: 'challenge', destination: 'Challenge', idRequired: true },
  { route: 'collection', destination: 'Collection', idRequired: true },
  { route: 'media', destination: 'Media', idRequired: true },
  { route: 'meetup', destination: 'MeetupEvent', idRequired: true },
  { route: 'notifications', destination: 'Notifications', idRequired: false },
  { route: 'userstats', destination: 'User', idRequired: true, params: { tab: 'stats' } },
  { route: 'post', destination: 'PostDetail', idRequired: true },
  { route: 'profilestats', destination: 'Me', idRequired: false, params: { tab: 'stats' } },
  { route: 'profile', destination: 'Me', idRequired: false },
  { route: 'user', destination: 'User', idRequired: true },
  { route: 'monthlystats', destination: 'MonthlyStats', idRequired: false, params: autoPlay },
  { route: 'milestone', destination: 'MilestoneCelebration', idRequired: true, params: autoPlay },
  {
    route: 'timetovalue',
    destination: 'MilestoneCelebration',
    idRequired: false,
    params: liveViews,
  },
  {
    route: 'time2value',
    destination: 'MilestoneCelebration',
    idRequired: false,
    params: liveViews,
  },
  { route: 'yearinreview', destination: 'YearInReview', idRequired: false, params: autoPlay },
  {
    route: 'communities/turkey',
    destination: 'Home',
    idRequired: false,
    params: { slug: 'turkey' },
  },
  {
    route: 'communities/ombrix-team',
    destination: 'Home',
    idRequired: false,
    params: { slug: 'ombrix-team' },
  },
]

export function findDeepLinkRoute(path: string): DeepLink | undefined {
  const start = path.toLowerCase()
  return deepLinks.find(({ route }) => start.startsWith(route))
}

/** Where a link leads, given without its scheme and host: "media/123", "profile?tab=stats". */
export function readLink(link: string): { to: DeepLink; params: Params } | undefined {
  const [path = '', query = ''] = link.split('?')
  const to = findDeepLinkRoute(path)
  const segment = /\/([^/]+)\/?$/.exec(path)?.[1]
  const id = segment && decode(segment)
  // With "." or ".." as an id, requests would go to other addresses.
  if (!to || (to.idRequired && !id) || id === '.' || id === '..') return
  const asked = Object.fromEntries(new URLSearchParams(query))
  return { to, params: { ...to.params, ...asked, id } }
}

/** Takes the scheme off a link, and the host off one to our own site. */
function strip(link: string, site: string): string | undefined {
  if (!isWebLink(link)) return link.replace(/^(.*?:\/\/)+/, '')
  const url = readUrl(link)
  const isOurs = url && getSite(url) === getSite(readUrl(site))
  return isOurs ? url.pathname.slice(1) + url.search : undefined
}

const getSite = (url?: URL) => url?.host.replace(/^www\./, '')

/** Links from outside may be invalid, such as "https://" alone. */
function readUrl(address: string): URL | undefined {
  try {
    return new URL(address)
  } catch {
    return undefined
  }
}

const isWebLink = (link: string) => /^https?:\/\//i.test(link)

/** Where a link from outside leads, and how it is reported. `site` is the origin of our own web pages. */
export function followLink(link: string, site: string) {
  const found = readLink(strip(link, site) ?? '')
  if (!found) return
  const { destination, params: fixed } = found.to
  const source = isWebLink(link) ? 'weburl' : /^ombrixwidget/i.test(link) ? 'widget' : 'link'
  const label = destination.toLowerCase()
  const property = fixed?.['tab'] ? `_${fixed['tab']}` : ''
  return {
    action: navigate(destination, found.params),
    event: {
      name: `${source}_${label}${property}_open`,
      category: 'navigation',
      action: 'deep_link_open',
      label,
      property,
    },
  }
}
