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

/** Gives the text itself when it isn't well encoded, such as "100%". */
export function decode(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/** Where a link leads, given without its scheme and host: "media/123", "profile?tab=stats". */
export function readLink(link: string): { to: DeepLink; params: Params } | undefined {
  const [path = '', query = ''] = link.split('?')
  const to = findDeepLinkRoute(path)
  const id = /\/([^/]+)\/?$/.exec(path)?.[1]
  if (!to || (to.idRequired && !id)) return
  const asked = Object.fromEntries(new URLSearchParams(query))
  return { to, params: { ...to.params, ...asked, id: id && decode(id) } }
}
