import type { KeyboardEvent } from 'react'
import type * as phone from './pressKeys'

/** The key that presses each role. React Native for browsers adds none, and browsers press only native elements. */
const keys: Readonly<Record<string, string>> = { checkbox: ' ', radio: ' ', link: 'Enter' }

export const pressKeys: typeof phone.pressKeys = {
  onKeyDownCapture(event: KeyboardEvent<HTMLElement>) {
    const { key, repeat, currentTarget } = event
    if (key !== keys[currentTarget.getAttribute('role') ?? '']) return
    // The space bar would also scroll the page.
    event.preventDefault()
    if (!repeat) currentTarget.click()
  },
}

let isHeld = false

/** Holding the space bar calls `onHold`. Releasing it would press the button, too, and must not after that. */
export const holdKeys: typeof phone.holdKeys = (onHold) =>
  onHold
    ? {
        onKeyDownCapture({ key, repeat }: KeyboardEvent) {
          if (key !== ' ') return
          if (repeat && !isHeld) onHold()
          isHeld = repeat
        },
        onKeyUpCapture(event: KeyboardEvent) {
          if (isHeld && event.key === ' ') event.preventDefault()
          isHeld = false
        },
      }
    : {}
