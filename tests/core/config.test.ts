/*
 * Checks how readers turn the text values of the configuration into booleans, numbers and modes.
 * The readers share one stream, so the checks for an empty configuration must run before the
 * record is sent.
 */
import * as config from '../../app/core/config'

test('readers get what the latest record says, and nothing for keys that it lacks', async () => {
  expect(config.getApiUrl()).toBeUndefined()
  expect(config.getMapsUrl()).toBe('http://localhost:8081/maps/api')
  expect(config.getFeatureMeetupsDisplay()).toBeUndefined()
  expect(config.getUploadMode()).toBe('any')

  // Asked for before there is a record, so the promise has to stay open until one is sent.
  const first = config.waitForConfig()
  const record = {
    base_api_url: 'https://example.org',
    base_feature_branded_ads_display: 'false',
    base_feature_branded_ads_rate: '25',
    base_feature_video_search: 'true',
    base_feature_video_playback: 'TRUE',
    base_feature_upload_mode: 'PHOTO',
    base_feature_monthly_stats: 'audio',
  }
  config.configStream.next(record)

  await expect(first).resolves.toBe(record)
  expect(config.getApiUrl()).toBe('https://example.org')
  expect(config.getMapsUrl()).toBe('https://example.org/maps/api')
  expect(config.getFeatureBrandedAdsDisplay()).toBe(false)
  expect(config.getFeatureBrandedAdsRate()).toBe(25)
  expect(config.getFeatureVideoSearch()).toBe(true)
  // Only lowercase 'true' counts as true. Modes do ignore case, so 'PHOTO' gives 'photo', while an
  // unknown one such as 'audio' becomes 'any'.
  expect(config.getFeatureVideoPlayback()).toBe(false)
  expect(config.getFeatureMeetupsDisplay()).toBeUndefined()
  expect(config.getUploadMode()).toBe('photo')
  expect(config.getMonthlyStatsMode()).toBe('any')
})
