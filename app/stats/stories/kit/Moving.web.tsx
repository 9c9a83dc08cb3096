import { type ComponentProps, useLayoutEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import type * as phone from './Moving'

/** Plays the keyframes with the Web Animations API. */
export function Moving({ motion, ...props }: ComponentProps<typeof phone.Moving>) {
  const view = useRef<View>(null)
  const [{ keyframes, duration, delay, isEndless, isProgress }] = useState(motion)
  useLayoutEffect(() => {
    const element: unknown = view.current
    if (!(element instanceof HTMLElement)) return
    if (!isProgress && matchMedia('(prefers-reduced-motion: reduce)').matches) return
    const frames = keyframes.map(({ x = 0, y = 0, scale = 1, opacity = 1 }) => ({
      transform: `translate(${x}px, ${y}px) scale(${scale})`,
      opacity,
    }))
    const iterations = isEndless ? Number.POSITIVE_INFINITY : 1
    const run = element.animate(frames, { duration, delay, iterations, fill: 'backwards' })
    return () => run.cancel()
  }, [keyframes, duration, delay, isEndless, isProgress])
  return <View {...props} ref={view} />
}
