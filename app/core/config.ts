import { BehaviorSubject, filter, firstValueFrom } from 'rxjs'
import valid from 'semver/functions/valid'
import { expo } from '../../app.json'
import { pageOrigin } from '../platform/origin'

/** What the service tells the app at start-up. All values are texts, flags and numbers too. */
export type ConfigRecord = Readonly<Record<string, string>>

// Set by the build

const LOCAL_SERVICE = 'http://localhost:8081'

/** The address of the remote configuration, from which the app learns everything else about its service. */
export const CONFIG_URL =
  process.env.EXPO_PUBLIC_REMOTE_CONFIG_URL || `${pageOrigin ?? LOCAL_SERVICE}/remote-config`

/** The web origin of the service, as far as it is known before the configuration arrives. */
const serviceOrigin = /^https?:\/\/[^/?#]+/.exec(CONFIG_URL)?.[0] ?? LOCAL_SERVICE

export const VERSION = expo.version
if (!valid(VERSION)) throw new Error(`The app's version "${VERSION}" is no semantic version.`)

/** To be switched on by hand for a test build: then all stories show, and events are not recorded. */
export const EXPERIMENTAL: boolean = false
/** The most tags that one medium can carry. */
export const MEDIA_TAG_LIMIT = 30
export const VALID_UPLOAD_MODES = ['any', 'photo', 'video', 'none'] as const
export const VALID_MONTHLYSTATS_MODES = ['any', 'heroes', 'none'] as const

export const getShowCollectionCounter = () => true
export const getServerEditEnabled = () => process.env.EXPO_PUBLIC_ALLOW_SERVER_EDIT === 'true'
export const getSnowplowUrl = () =>
  process.env.EXPO_PUBLIC_SNOWPLOW_URL || `${getServiceUrl()}/collector/`

/** Owns the schemas that describe the records of the analytics. */
export const getAnalyticsVendor = () => process.env.EXPO_PUBLIC_ANALYTICS_VENDOR || 'org.ombrix'

/** Names the secrets that the home-screen widget looks for. */
export const getWidgetHost = () => process.env.EXPO_PUBLIC_WIDGET_HOST || 'api.ombrix.example'

/** Serves pictures of maps, and finds places. */
export const getMapsUrl = () =>
  process.env.EXPO_PUBLIC_GOOGLE_MAPS_URL || `${getServiceUrl()}/maps/api`

/** Serves the films that introduce the community. */
export const getContentUrl = () => process.env.EXPO_PUBLIC_CONTENT_URL || getServiceUrl()

// Without these ids the app offers no sign-in with Facebook or Google. `app.config.js` reads two of them too.
export const getFacebookAppId = () => process.env.EXPO_PUBLIC_FACEBOOK_APP_ID || undefined
export const getGoogleWebClientId = () => process.env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID || undefined
export const getGoogleIOSClientId = () => process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID || undefined

// Told by the service

/** The values that hold until a configuration was fetched, and where it lacks one. */
export const remoteConfigDefaults = {
  base_api_url: serviceOrigin,
  base_api_key: '',
  base_apple_team_id: '',
  base_required_min_version: '0.1.0',
  base_force_upgrade_url_android: `market://details?id=${expo.android.package}`,
  base_force_upgrade_url_ios: 'itms://apps.apple.com/app/id0000000000',
  base_google_api_key_maps: '',
  base_google_api_key_places: '',
  base_ping_server_method: 'HEAD',
  base_ping_server_with_key: 'true',
  base_feature_branded_ads_display: 'false',
  base_feature_branded_ads_rate: '100',
  base_feature_meetups_display: 'true',
  base_feature_upload_mode: 'any',
  base_feature_video_download: 'true',
  base_feature_video_playback: 'true',
  base_feature_video_search: 'true',
  base_feature_trending_topics: 'true',
  base_feature_monthly_stats: 'any',
  base_feature_signup_enabled: 'true',
  base_feature_post_upload_cta_display: 'true',
  base_feature_year_in_review: '2024',
} satisfies ConfigRecord

type Key = keyof typeof remoteConfigDefaults

/** The latest configuration; undefined until the first one arrives. */
export const configStream = new BehaviorSubject<ConfigRecord | undefined>(undefined)

export const waitForConfig = (): Promise<ConfigRecord> =>
  firstValueFrom(configStream.pipe(filter((record) => record !== undefined)))

/** Before the first record, and for keys that it lacks, readers get undefined and apply their own default. */
const text = (key: Key) => () => configStream.value?.[key]

export const isOn = (value: string | undefined) =>
  value === undefined ? undefined : value === 'true'

const flag = (key: Key) => () => isOn(configStream.value?.[key])

const mode =
  <M extends string>(key: Key, modes: readonly ['any', ...M[]]) =>
  (): 'any' | M => {
    const value = configStream.value?.[key]?.toLowerCase()
    return modes.find((mode) => mode === value) ?? 'any'
  }

export const getApiUrl = text('base_api_url')
/** The service's address. Until the configuration tells it, that is the origin which serves the configuration. */
export const getServiceUrl = () => getApiUrl() ?? serviceOrigin
export const getApiKey = text('base_api_key')
export const getAppleTeamId = text('base_apple_team_id')
export const getGoogleMapsApiKey = text('base_google_api_key_maps')
export const getGooglePlacesApiKey = text('base_google_api_key_places')
const getYear = text('base_feature_year_in_review')
export const getYearInReviewCurrentYear = () =>
  getYear() ?? remoteConfigDefaults.base_feature_year_in_review

export const getFeatureBrandedAdsDisplay = flag('base_feature_branded_ads_display')
export const getFeatureMeetupsDisplay = flag('base_feature_meetups_display')
export const getFeatureVideoDownload = flag('base_feature_video_download')
export const getFeatureVideoPlayback = flag('base_feature_video_playback')
export const getFeatureVideoSearch = flag('base_feature_video_search')
export const getFeatureTrendingTopicsDisplay = flag('base_feature_trending_topics')
export const getPostUploadCTADisplay = flag('base_feature_post_upload_cta_display')

export const getUploadMode = mode('base_feature_upload_mode', VALID_UPLOAD_MODES)
export const getMonthlyStatsMode = mode('base_feature_monthly_stats', VALID_MONTHLYSTATS_MODES)

/** Percent; NaN when there is no number. */
export const getFeatureBrandedAdsRate = () =>
  Number.parseFloat(configStream.value?.['base_feature_branded_ads_rate'] ?? '')
