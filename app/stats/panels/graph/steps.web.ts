import type { KeyboardEvent } from 'react'
import type * as phone from './steps'

/** The keyboard does it too. Up and down are left to the page, which scrolls. */
export const getStepProps: typeof phone.getStepProps = (onStep) => ({
  tabIndex: 0,
  onKeyDown(event: KeyboardEvent) {
    if (event.key === 'ArrowRight') onStep(1)
    if (event.key === 'ArrowLeft') onStep(-1)
  },
})
