import type { CSSProperties } from 'react'
import type * as phone from './Drawing'

/** The browser draws by itself: grids show hundreds of icons, and a component for each part would cost frames. */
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

/** It keeps its size, and lies over what came before it. */
const likeAView: CSSProperties = { position: 'relative', flexShrink: 0 }
