import type { KeyboardEvent } from 'react'
import type * as phone from './spaceBar'

/** React Native for browsers presses only buttons with the space bar. On a check box it would scroll the page. */
export const spaceBar: typeof phone.spaceBar = {
  onKeyDownCapture(event: KeyboardEvent<HTMLElement>) {
    const { key, repeat, currentTarget } = event
    if (key !== ' ' || !/checkbox|radio/.test(currentTarget.getAttribute('role') ?? '')) return
    event.preventDefault()
    if (!repeat) currentTarget.click()
  },
}
