import type { CSSProperties } from 'react'

const cover: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  objectFit: 'cover',
}

/** How a picture or a clip of a browser's page takes the room around it. */
export const fits = { cover, contain: { ...cover, objectFit: 'contain' } } as const
