import { configStream, remoteConfigDefaults } from '../../app/core/config'
import { canAcceptDonations, fixLinkUri, getMediaLink, getUserLink } from '../../app/core/webLinks'

beforeAll(() => configStream.next({ ...remoteConfigDefaults, base_api_url: 'https://o.test' }))

test.each([
  [() => getMediaLink('123', { slug: 'red-car' }), 'https://o.test/photo/red-car-123'],
  [() => getMediaLink('456', { slug: '', video: {} }), 'https://o.test/video/456'],
  [() => getMediaLink('7/..'), 'https://o.test/photo/7%2F..'],
  [() => getUserLink({ id: '7', username: 'jane' }), 'https://o.test/@jane'],
  [() => getUserLink({ id: '7', first_name: 'Zoë', last_name: '' }), 'https://o.test/@Zo%C3%AB-7'],
  [() => getUserLink({ username: 'jane', profile_url: 'https://o.test/j' }), 'https://o.test/j'],
  [() => fixLinkUri('example.com'), 'https://example.com'],
  [() => fixLinkUri('http://example.com'), 'http://example.com'],
])('%s', (getLink, link) => {
  expect(getLink()).toBe(link)
})

test.each([
  ['https://pay.test/jane', true],
  ['javascript:alert(1)', false],
  ['#', false],
  ['', false],
  [null, false],
])('a donation can go to %s: %s', (donate_url, can) => {
  expect(canAcceptDonations({ donate_url })).toBe(can)
})
