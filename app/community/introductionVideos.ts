import { getContentUrl } from '../core/config'
import { isSegment, path } from '../core/requests/template'

/** The films that introduce the community. Some communities and languages have their own. */
export const COMMUNITY_FEED_ONBOARDING_VIDEO_URL_TEMPLATE =
  '/community-feed-onboarding/communities/:community/:locale/:resource'

const locales: Readonly<Record<string, string>> = { tr_tr: 'tr-TR', es_es: 'es-ES' }

/** The language of the films for a language of the app, such as "tr_tr". */
export const appLocaleToSupportedISOLocale = (language = '') =>
  locales[language.toLowerCase()] ?? 'en-US'

/** `version` changes with the film, so that no cache returns an old one. */
export const getIntroductionVideo = (
  resource: string,
  version: string,
  community = '',
  language?: string,
) =>
  `${getContentUrl()}${path(COMMUNITY_FEED_ONBOARDING_VIDEO_URL_TEMPLATE, {
    community: isSegment(community) ? community : 'default',
    locale: appLocaleToSupportedISOLocale(language),
    resource,
  })}?hash=${version}`

export const getPostUploadVideoUrl = (community?: string, language?: string) =>
  getIntroductionVideo('post-upload.mp4', '8may', community, language)
