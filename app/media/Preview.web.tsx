import type { ComponentProps, CSSProperties } from 'react'
import type * as phone from './Preview'

export const Preview = ({ uri, poster }: ComponentProps<typeof phone.Preview>) => (
  <video src={uri} poster={poster} autoPlay muted loop playsInline aria-hidden style={style} />
)

const style: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  objectFit: 'cover',
}
