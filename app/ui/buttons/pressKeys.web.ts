import type { KeyboardEvent } from 'react'
import type * as phone from './pressKeys'

/** By role. React Native for browsers leaves these to the browser, which knows them only as elements of its own. */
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

/** The space bar presses a button when it is released, but not after it was held. */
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
