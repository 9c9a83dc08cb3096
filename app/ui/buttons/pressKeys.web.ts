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

/** The space bar presses a button only when it is released: by then the focus is in what the long press has opened. */
export const holdKeys: typeof phone.holdKeys = (onHold) => ({
  onKeyDownCapture(event: KeyboardEvent) {
    if (event.key === ' ' && event.repeat) onHold?.()
  },
})
