import { useEffect, useEffectEvent, useRef } from 'react'
import { View } from 'react-native'
import type * as phone from './Confetti'
import type { Fall } from './fall'
import { FALL, makePieces, size, styles } from './pieces'

/**
 * A worker draws all pieces on one canvas. As elements with CSS animations, they would still take a good part of each
 * frame.
 */
export const Confetti: typeof phone.Confetti = ({ onEnd, style }) => {
  const overlay = useRef<View>(null)
  const handleEnd = useEffectEvent(() => onEnd?.())
  useEffect(() => {
    const element: unknown = overlay.current
    if (!(element instanceof HTMLElement) || matchMedia('(prefers-reduced-motion)').matches)
      return handleEnd()
    // Older browsers can't hand a canvas to a worker.
    if (!('transferControlToOffscreen' in HTMLCanvasElement.prototype)) return handleEnd()
    const { clientWidth, clientHeight } = element
    const sharpness = devicePixelRatio
    const surface = document.createElement('canvas')
    surface.width = clientWidth * sharpness
    surface.height = clientHeight * sharpness
    surface.style.width = '100%'
    element.append(surface)

    const worker = new Worker(new URL('./fall.ts', import.meta.url), { type: 'module' })
    worker.onmessage = () => handleEnd()
    worker.onerror = () => handleEnd()
    const canvas = surface.transferControlToOffscreen()
    const pieces = makePieces({ width: clientWidth, height: clientHeight })
    const fall: Fall = { canvas, sharpness, size, pieces, duration: FALL }
    worker.postMessage(fall, [canvas])
    return () => {
      worker.terminate()
      surface.remove()
      handleEnd()
    }
  }, [])

  return <View ref={overlay} aria-hidden style={[styles.overlay, style]} />
}
