import type { KeyboardEvent } from 'react'
import type * as phone from './steps'

/** The left and right arrow keys step through the values. Up and down still scroll the page. */
export const getStepProps: typeof phone.getStepProps = (onStep) => ({
  role: 'slider',
  tabIndex: 0,
  onKeyDown(event: KeyboardEvent) {
    if (event.key === 'ArrowRight') onStep(1)
    if (event.key === 'ArrowLeft') onStep(-1)
  },
})
