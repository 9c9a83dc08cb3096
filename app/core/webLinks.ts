import { Platform } from 'react-native'
import { isWebPage } from '../platform/webPage'
import type { Id } from './api'
import { getApiUrl } from './config'

/** The pages of the service's web site: links that anyone can open. */

type MediumPage = { readonly slug?: string; readonly video?: unknown }
type Person = {
  readonly id?: Id
  readonly first_name?: string
  readonly last_name?: string
  readonly username?: string
  readonly profile_url?: string
}

const site = () => getApiUrl() ?? ''

/** "red-car-123". */
export const getMediaSlug = (id: Id, media?: MediumPage) =>
  [media?.slug, id].filter(Boolean).join('-')

export const getMediaLink = (id: Id, media?: MediumPage) =>
  `${site()}/${media?.video ? 'video' : 'photo'}/${encodeURIComponent(getMediaSlug(id, media))}`

export const getCollectionLink = (id: Id) => `${site()}/collections/${encodeURIComponent(id)}`

/** An article of the blog. */
export const getArticleLink = (type: string, slug: string) =>
  `${site()}/blog/${encodeURIComponent(type)}/${encodeURIComponent(slug)}/`

export const getMeetupLink = (slug = '') => `${site()}/meetups/${encodeURIComponent(slug)}/`

/** A page about the service itself. */
export const getSiteLink = (
  page:
    | 'about'
    | 'blog/news/how-to-host-ombrix-meetup'
    | 'creator-feed-guidelines'
    | 'hero'
    | 'join-contributor'
    | 'privacy-policy'
    | 'terms-of-service',
) => `${site()}/${page}/`

/** Where people ask for a new password. */
export const getPasswordLink = () => `${site()}/password/new`

/** Where anyone can tell the service what is wrong with a medium. */
export const getReportLink = (id: Id) => `${site()}/report/?slug=${encodeURIComponent(id)}`

export function getUserLink({ profile_url, username, first_name, last_name, id }: Person) {
  if (profile_url) return profile_url
  const name = username || [first_name, last_name, id].filter(Boolean).join('-')
  return `${site()}/@${encodeURIComponent(name)}`
}

/** People type addresses without "https://". */
export const fixLinkUri = (link: string) => (link.startsWith('http') ? link : `https://${link}`)

/**
 * Members write the address for donations themselves: only a web page may open, never a script.
 * Apple wants its share of what is paid in an app, so there it is never offered.
 */
export const canAcceptDonations = (user?: { readonly donate_url?: string | null } | null) =>
  Platform.OS !== 'ios' && isWebPage(user?.donate_url)
