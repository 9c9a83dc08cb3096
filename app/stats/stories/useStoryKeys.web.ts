import { useEffect, useEffectEvent } from 'react'
import type * as phone from './useStoryKeys'

export const useStoryKeys: typeof phone.useStoryKeys = ({ isActive, onStep, onPause }) => {
  const handleKey = useEffectEvent((event: KeyboardEvent) => {
    const { key, target, repeat } = event
    if (event.ctrlKey || event.metaKey || event.altKey || event.shiftKey) return
    if (key === ' ') {
      // If a button has the focus, the space bar presses that.
      if (target instanceof Element && target.closest('[tabindex="0"], button, a, input')) return
      if (!repeat) onPause()
    } else if (key === 'ArrowLeft') onStep(-1)
    else if (key === 'ArrowRight') onStep(1)
    else return
    event.preventDefault()
    event.stopPropagation()
  })
  useEffect(() => {
    if (!isActive) return
    const listening = new AbortController()
    const { signal } = listening
    // In the capture phase, since the story itself would take the space bar for a tap.
    document.addEventListener('keydown', handleKey, { signal, capture: true })
    // A mouse press must not focus a button, or the space bar would press it again.
    const handleMouse = (event: MouseEvent) => {
      event.preventDefault()
      if (document.activeElement instanceof HTMLElement) document.activeElement.blur()
    }
    document.addEventListener('mousedown', handleMouse, { signal })
    return () => listening.abort()
  }, [isActive])
}
