/*
 * Plays the burst with the browser's own animation API and calls `onEnd` when it finishes, is
 * cancelled or is skipped for reduced motion.
 */
import { type ComponentProps, type CSSProperties, useEffect, useEffectEvent, useRef } from 'react'
import type * as phone from './Burst'

export function Burst({ scale, duration, onEnd, children }: ComponentProps<typeof phone.Burst>) {
  const sign = useRef<HTMLDivElement>(null)
  const handleEnd = useEffectEvent(onEnd)
  useEffect(() => {
    if (matchMedia('(prefers-reduced-motion)').matches) return handleEnd()
    // The first frame names no scale, so growth starts from the element's own size.
    const path = [{ opacity: 1 }, { opacity: 0, scale }]
    const flight = sign.current?.animate(path, { duration, easing: 'ease-out' })
    // `cancel()` rejects `finished`, so both handlers are needed for `onEnd` to follow an unmount
    // too.
    flight?.finished.then(handleEnd, handleEnd)
    return () => flight?.cancel()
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
