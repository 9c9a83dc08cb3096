import type { KeyboardEvent } from 'react'
import type * as phone from './escape'

export const getEscapeProps: typeof phone.getEscapeProps = (onEscape): object => ({
  onKeyDown(event: KeyboardEvent) {
    if (event.key !== 'Escape') return
    // The screen around it would take the key for a step back.
    event.preventDefault()
    onEscape()
  },
})
