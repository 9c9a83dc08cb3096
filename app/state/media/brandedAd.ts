import { sample } from 'es-toolkit'
import { getFeatureBrandedAdsDisplay, getFeatureBrandedAdsRate } from '../../core/config'

/** Ads stand under these ids among the media in the results of a search. */
export const BRANDED_AD_IDS = {
  image: 'branded_ad_image',
  video: 'branded_ad_video',
  unique: 'branded_ad_unique',
} as const

/** The service says whether there are ads, and in how many percent of the searches. */
export const shouldDisplayBrandedAd = () =>
  getFeatureBrandedAdsDisplay() === true &&
  getFeatureBrandedAdsRate() > Math.floor(Math.random() * 100)

export const getBrandedAdId = () => sample(Object.values(BRANDED_AD_IDS))
