import { type ComponentProps, type CSSProperties, useEffect, useRef } from 'react'
import type * as phone from './Burst'

export function Burst({ scale, duration, children }: ComponentProps<typeof phone.Burst>) {
  const sign = useRef<HTMLDivElement>(null)
  useEffect(() => {
    if (matchMedia('(prefers-reduced-motion)').matches) return
    const flight = [{ opacity: 1 }, { opacity: 0, scale }]
    sign.current?.animate(flight, { duration, easing: 'ease-out' })
  }, [scale, duration])

  return (
    <div ref={sign} style={style}>
      {children}
    </div>
  )
}

const style: CSSProperties = {
  position: 'absolute',
  left: '25%',
  top: '25%',
  zIndex: 1,
  opacity: 0,
  pointerEvents: 'none',
}
