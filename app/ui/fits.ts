import type { CSSProperties } from 'react'

const cover: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  objectFit: 'cover',
}

/** The styles with which an `<img>` or a `<video>` fills its parent. */
export const fits = { cover, contain: { ...cover, objectFit: 'contain' } } as const
