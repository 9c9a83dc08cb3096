/*
 * Gives the app its settings and tells whether the service is up. The settings are defaults built
 * around the origin of the call, with those of the service laid over them. The probe at the root
 * answers 503 during maintenance, a state that the settings request does not look at.
 */
import { Answer } from '../answer'
import type { Call, Routes } from '../call'

/** Values that the app reads before anything else. All are texts, also flags and numbers. */
const valuesFor = (origin: string): Readonly<Record<string, string>> => ({
  base_api_url: origin,
  base_api_key: 'local-api-key',
  base_apple_team_id: '',
  base_required_min_version: '0.1.0',
  base_force_upgrade_url_android: 'market://details?id=org.example.app',
  base_force_upgrade_url_ios: 'itms://example.org/app',
  base_google_api_key_maps: 'local-maps-key',
  base_google_api_key_places: 'local-places-key',
  base_ping_server_url: `${origin}/api/v2/feed`,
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
  base_feature_year_in_review: String(new Date().getUTCFullYear() - 1),
})

/** The answer at the root address, which tells whether the service is in maintenance. */
const probe = ({ service }: Call) =>
  service.maintenance
    ? new Answer(503, undefined, { 'X-Maintenancemode': 'true' })
    : new Answer(200)

/**
 * The configured values are spread last, so they win over defaults with the same key. The defaults
 * are built anew for each request, so the year in review moves on at New Year in UTC without a
 * restart.
 */
export const remoteConfig: Routes = {
  'HEAD /': probe,
  'GET /remote-config': ({ origin, service }) => ({
    ...valuesFor(origin),
    ...service.settings.config,
  }),
}
