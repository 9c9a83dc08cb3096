import type { CSSProperties } from 'react'
import type * as phone from './Drawing'

/** A plain `<svg>`: grids show hundreds of icons, and a React component for each part of one would cost frames. */
export const Drawing: typeof phone.Drawing = ({ outline, size, color }) => (
  <svg
    viewBox="0 0 256 256"
    width={size}
    height={size}
    fill={color}
    aria-hidden="true"
    style={likeAView}
  >
    {outline && <path d={outline} />}
  </svg>
)

/** Like any view of React Native, it doesn't shrink, and lies over the elements before it. */
const likeAView: CSSProperties = { position: 'relative', flexShrink: 0 }
