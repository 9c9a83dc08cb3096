import { type ReactNode, useEffect, useRef, useState } from 'react'
import { Confetti } from './Confetti'
import type { ConfettiProps } from './pieces'

type Run = { id: number; onDone?: () => void }

/** Returns the layer to draw over a view, and a function that starts confetti on it. A new start ends the last one. */
export function useConfetti(style?: ConfettiProps['style']) {
  const [run, setRun] = useState<Run>()
  const latest = useRef<Run>(undefined)

  function end(ended: Run) {
    if (latest.current !== ended) return
    latest.current = undefined
    setRun(undefined)
    ended.onDone?.()
  }
  function animate(onDone?: () => void) {
    const last = latest.current
    const next = { id: (last?.id ?? 0) + 1, onDone }
    latest.current = next
    setRun(next)
    last?.onDone?.()
  }
  const overlay = run && <Confetti key={run.id} style={style} onEnd={() => end(run)} />
  return [overlay, animate] as const
}

const DELAY = 500

type Props = Pick<ConfettiProps, 'style'> & { children: (overlay: ReactNode) => ReactNode }

/** Lets confetti fall shortly after it is shown. */
export function ConfettiAnimation({ style, children }: Props) {
  const [overlay, animate] = useConfetti(style)
  const start = useRef(animate)
  useEffect(() => {
    const timer = setTimeout(() => start.current(), DELAY)
    return () => clearTimeout(timer)
  }, [])
  return children(overlay)
}
