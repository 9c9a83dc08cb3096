import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { View } from 'react-native'
import { type ConfettiProps, FALL, makePieces, styles } from './pieces'

/** The browser moves the pieces by itself. */
export function Confetti({ onEnd, style }: ConfettiProps) {
  const [pieces] = useState(makePieces)
  const overlay = useRef<View>(null)
  const handleEnd = useEffectEvent(() => onEnd?.())
  useEffect(() => {
    const element: unknown = overlay.current
    if (!(element instanceof HTMLElement) || matchMedia('(prefers-reduced-motion)').matches)
      return handleEnd()
    const falls = pieces.map(({ x, y, turn, tilt }, index) => {
      const at = (end: 0 | 1) =>
        `translate(${x[end]}px, ${y[end]}px) rotate(${turn[end]}deg) rotateX(${tilt[end]}deg)`
      const path = { transform: [at(0), at(1)] }
      const easing = 'cubic-bezier(0.5, 1, 0.89, 1)'
      return element.children[index]?.animate(path, { duration: FALL, easing, fill: 'both' })
    })
    falls[0]?.finished.then(handleEnd, handleEnd)
    return () => {
      for (const fall of falls) fall?.cancel()
    }
  }, [pieces])

  return (
    <View ref={overlay} aria-hidden style={[styles.overlay, style]}>
      {pieces.map(({ index, look }) => (
        <View key={index} style={[styles.piece, styles.above, look]} />
      ))}
    </View>
  )
}
