import { byteShorthand, formatNumber, shortenLargeNumber } from '../../core/texts/numbers'
import type { Label } from '../../core/texts/translation'
import type { MediaDetailsRecord } from '../../state/media/mediaData'
import type { MediaRecord } from '../../state/media/mediaRecord'

export type Fact = { readonly title: Label; readonly value: string }

/** The metadata of the file, in the order in which people read it. */
export function getFacts(
  { width, height }: Pick<MediaRecord, 'width' | 'height'>,
  details: MediaDetailsRecord = {},
): readonly Fact[] {
  const { duration, fps, size, camera, manufacturer, software, location } = details
  const { focal_length, aperture, shutter_speed, iso } = details
  const bytes = size ? ` (${shortenLargeNumber(size, 1, byteShorthand)})` : ''

  const facts: [Label, string | false | null | undefined][] = [
    ['translation:media.duration', duration != null && `${formatNumber(duration)}s`],
    ['translation:media.fps', fps != null && formatNumber(fps)],
    ['translation:media.resolution', width > 0 && `${width}×${height}${bytes}`],
    ['translation:media.camera', camera && getCameraName(manufacturer, camera)],
    ['translation:media.focal_length', focal_length && `${focal_length} mm`],
    ['translation:media.aperture', aperture && `f/${aperture}`],
    ['translation:media.shutter_speed', shutter_speed && toSeconds(shutter_speed)],
    ['translation:media.iso', iso && `ISO ${iso}`],
    ['translation:media.software', software],
    ['translation:common.location', location],
  ]
  return facts.flatMap(([title, value]) => (value ? [{ title, value }] : []))
}

/** Most manufacturers put their own name into the name of the camera, too. */
export const getCameraName = (manufacturer?: string | null, camera?: string | null) =>
  [...new Set(`${manufacturer ?? ''} ${camera ?? ''}`.split(' '))].filter(Boolean).join(' ')

/** Some cameras store a text such as "1/250", which is shown as it is. */
function toSeconds(time: string) {
  const seconds = Number(time)
  return Number.isFinite(seconds) ? `${seconds.toFixed(4)} s` : time
}
