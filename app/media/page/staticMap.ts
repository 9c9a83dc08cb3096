import { getGoogleMapsApiKey, getMapsUrl } from '../../core/config'

type Asked = {
  latitude?: number | null
  longitude?: number | null
  /** In words, for places without coordinates. */
  location?: string | null
  zoom?: number
  width?: number
  height?: number
  hidePin?: boolean
}

/** The address of a picture of a map; nothing without a place. */
export function getGoogleStaticMapUrl({
  latitude,
  longitude,
  location,
  zoom = 18,
  width = 640,
  height = 320,
  hidePin = false,
}: Asked = {}) {
  const point = latitude != null && longitude != null && `${latitude},${longitude}`
  const center = point || encodeURIComponent(location ?? '').replaceAll('%20', '+')
  if (!center) return
  const hasPin = point && !hidePin
  const query = [
    `center=${center}`,
    hasPin && `markers=color:0x54CA84%7Clabel:O%7C${point}`,
    `zoom=${zoom}`,
    `size=${Math.round(width)}x${Math.round(height)}`,
    'maptype=roadmap',
    `key=${encodeURIComponent(getGoogleMapsApiKey() ?? '')}`,
    !hasPin && 'scale=2',
  ]
  return `${getMapsUrl()}/staticmap?${query.filter(Boolean).join('&')}`
}
