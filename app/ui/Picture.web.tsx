import { fits } from './fits'
import { missingPicture } from './missingPicture'
import type * as phone from './Picture'

/** The browser's own element: React Native's costs several, and draws later. */
export const Picture: typeof phone.Picture = ({ uri, label, fit = 'cover', isMinor }) => (
  <img
    {...missingPicture}
    src={uri}
    alt={label ?? ''}
    decoding="async"
    draggable={false}
    fetchPriority={isMinor ? 'low' : 'auto'}
    style={fits[fit]}
  />
)
