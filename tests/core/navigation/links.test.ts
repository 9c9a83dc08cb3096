import { followLink, readLink } from '../../../app/core/navigation/links'

const liveViews = { trigger: 'auto_play', live_views: true, id: undefined }

test.each([
  ['media/123', ['Media', { id: '123' }]],
  ['media/123/', ['Media', { id: '123' }]],
  ['media', undefined],
  ['media/..', undefined],
  ['user/%2E', undefined],
  ['USERSTATS/abc', ['User', { tab: 'stats', id: 'abc' }]],
  ['user/a%2Fb?tab=media', ['User', { tab: 'media', id: 'a/b' }]],
  ['profilestats', ['Me', { tab: 'stats', id: undefined }]],
  ['profile?id=9&tab=a%20%26%20b', ['Me', { tab: 'a & b', id: undefined }]],
  ['communities/turkey/anything', ['Home', { slug: 'turkey', id: 'anything' }]],
  ['time2value', ['MilestoneCelebration', liveViews]],
  ['search/cats', undefined],
  ['', undefined],
])('%s leads to %j', (link, expected) => {
  const found = readLink(link)
  expect(found && [found.to.destination, found.params]).toEqual(expected)
})

test.each([
  ['https://www.service.test/media/7', 'https://service.test', true],
  ['https://service.test/media/7', '', false],
  ['https://other.test/media/7', 'https://service.test', false],
  ['https://', 'https://service.test', false],
  ['https://a b/media/7', 'https://service.test', false],
])('%s opens a screen of the app for %j: %s', (link, site, opens) => {
  expect(followLink(link, site) !== undefined).toBe(opens)
})
