import { fits } from './fits'
import { missingPicture } from './missingPicture'
import type * as phone from './Picture'
import { useHasShown } from './tabs/Prerendered'

/** A plain `<img>`: React Native's `Image` creates several elements, and draws later. */
export const Picture: typeof phone.Picture = ({
  uri,
  label,
  fit = 'cover',
  isMinor,
  onMissing,
}) => (
  <img
    {...(onMissing ? createHandlers(onMissing) : missingPicture)}
    src={uri}
    alt={label ?? ''}
    decoding="async"
    draggable={false}
    fetchPriority={isMinor ? 'low' : 'auto'}
    loading={useHasShown() ? undefined : 'lazy'}
    style={fits[fit]}
  />
)

const createHandlers = (
  onMissing: NonNullable<phone.PictureProps['onMissing']>,
): typeof missingPicture => ({
  onError(event) {
    missingPicture.onError(event)
    onMissing(true)
  },
  onLoad(event) {
    missingPicture.onLoad(event)
    onMissing(false)
  },
})
