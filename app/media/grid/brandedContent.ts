/*
 * Holds the fixed content of the advertisements, keyed by the ids that a grid meets among its
 * media. Each has a size like a medium, so a masonry can place it by the same calculation.
 */
import image from '../../assets/images/ads/image.jpg'
import logo from '../../assets/images/ads/logo.png'
import unique from '../../assets/images/ads/unique.jpg'
import video from '../../assets/images/ads/video.jpg'
import type { Key } from '../../core/texts/translation'
import { BRANDED_AD_IDS } from '../../state/media/brandedAd'

/**
 * An empty variable also leads to the fallback, because of || instead of ??.
 */
const SITE = process.env.EXPO_PUBLIC_ADVERTISER_URL || 'https://partner.example.org'

/**
 * Joins the parts unencoded, so term must be fit for a URL and a path needs its leading slash.
 */
const getPage = (path: string, term: string) =>
  `${SITE}${path}?utm_medium=programmatic&utm_source=display&utm_campaign=ombrix-brand&utm_term=${term}`

/**
 * Only the proportions matter to a masonry: a tile 173 wide becomes 260 high.
 */
const size = { width: 346, height: 520 }

type Ad = typeof size & { target_url: string; ad_name: string; image: number; text: Key }

export const BRANDED_AD_LOGO = logo

/** The tiles of our advertiser, by the ids that stand for them among the results of a search. */
export const BRANDED_AD_CONTENT: Readonly<Record<string, Ad>> = {
  [BRANDED_AD_IDS.image]: {
    ...size,
    target_url: getPage('/stock-photos', 'srp-app-image'),
    ad_name: 'partner-srp-app-image',
    image,
    text: 'content.branded_ads.image',
  },
  [BRANDED_AD_IDS.video]: {
    ...size,
    target_url: getPage('/stock-videos', 'srp-app-video'),
    ad_name: 'partner-srp-app-video',
    image: video,
    text: 'content.branded_ads.video',
  },
  [BRANDED_AD_IDS.unique]: {
    ...size,
    target_url: getPage('', 'srp-app-USP'),
    ad_name: 'partner-srp-app-USP',
    image: unique,
    text: 'content.branded_ads.unique',
  },
}
