import { configStream, remoteConfigDefaults } from '../../app/core/config'
import { getFacts } from '../../app/media/page/facts'
import { getGoogleStaticMapUrl } from '../../app/media/page/staticMap'
import type { MediaDetailsRecord } from '../../app/state/media/mediaData'

const size = { width: 6000, height: 4000 }

test.each<[MediaDetailsRecord, string, string | undefined]>([
  [{}, 'media.resolution', '6000×4000'],
  [{ size: 0 }, 'media.resolution', '6000×4000'],
  [{ size: 12_300_000 }, 'media.resolution', '6000×4000 (12.3MB)'],
  [{ duration: 12 }, 'media.duration', '12s'],
  [{ fps: 30 }, 'media.fps', '30'],
  [{ manufacturer: 'Orvik', camera: 'Orvik Field 5' }, 'media.camera', 'Orvik Field 5'],
  [{ manufacturer: 'TOLVA CORP', camera: 'TOLVA X8' }, 'media.camera', 'TOLVA CORP X8'],
  [{ camera: 'Field 5' }, 'media.camera', 'Field 5'],
  [{ manufacturer: null, camera: 'Field 5' }, 'media.camera', 'Field 5'],
  [{ manufacturer: 'Orvik', camera: '' }, 'media.camera', undefined],
  [{ focal_length: '35' }, 'media.focal_length', '35 mm'],
  [{ aperture: '2.8' }, 'media.aperture', 'f/2.8'],
  [{ shutter_speed: '0.004' }, 'media.shutter_speed', '0.0040 s'],
  [{ shutter_speed: '1/250' }, 'media.shutter_speed', '1/250'],
  [{ iso: '200' }, 'media.iso', 'ISO 200'],
  [{ location: '' }, 'common.location', undefined],
])('of %j, "%s" is %s', (details, title, value) => {
  const facts = getFacts(size, details)
  expect(facts.find((fact) => fact.title === `translation:${title}`)?.value).toBe(value)
})

test('a size that nobody knows yet is left out', () => {
  expect(getFacts({ width: 0, height: 0 })).toEqual([])
})

test.each([
  [{ latitude: 0, longitude: 7.5, zoom: 6, hidePin: true }, 'center=0,7.5&zoom=6&', 'scale=2'],
  [{ latitude: 1, longitude: 2 }, 'center=1,2&markers=', 'key=k%26ey'],
  [{ latitude: 1, location: 'New York & more' }, 'center=New+York+%26+more&', 'scale=2'],
])('a map of %j', (place, start, end) => {
  configStream.next({ ...remoteConfigDefaults, base_google_api_key_maps: 'k&ey' })
  const [, query] = getGoogleStaticMapUrl(place)?.split('/staticmap?') ?? []
  expect(query?.startsWith(start)).toBe(true)
  expect(query?.endsWith(end)).toBe(true)
})

test('there is no map without a place', () => {
  expect(getGoogleStaticMapUrl({ latitude: 1, location: '' })).toBeUndefined()
})
