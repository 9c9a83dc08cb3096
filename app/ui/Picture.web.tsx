import type { CSSProperties } from 'react'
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
    style={fit === 'cover' ? covering : contained}
  />
)

const covering: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  objectFit: 'cover',
}
const contained: CSSProperties = { ...covering, objectFit: 'contain' }
