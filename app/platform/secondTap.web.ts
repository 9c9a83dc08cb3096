import type * as phone from './secondTap'

/** Two taps within this time and distance are one double tap. */
const DOUBLE_TAP = { time: 500, distance: 50 }

/** What zoomable photos, buttons and links listen to. */
const presses = ['pointerdown', 'mousedown', 'click'] as const

export const ignoreSecondTap: typeof phone.ignoreSecondTap = () => {
  // The press that is being handled. A key's is no tap.
  const first = window.event
  if (!(first instanceof MouseEvent) || first.detail === 0) return
  // Browsers count the clicks of a mouse, but not always the taps of a finger. A key's click has the number 0.
  const second = 'pointerType' in first && first.pointerType === 'mouse' ? 2 : 1

  const listening = new AbortController()
  const handlePress = (event: MouseEvent) => {
    if (event.timeStamp - first.timeStamp > DOUBLE_TAP.time) return listening.abort()
    const distance = Math.hypot(event.clientX - first.clientX, event.clientY - first.clientY)
    const isCounted = event.type !== 'pointerdown'
    if (distance > DOUBLE_TAP.distance || (isCounted && event.detail < second)) return
    event.preventDefault()
    event.stopImmediatePropagation()
  }
  for (const press of presses)
    addEventListener(press, handlePress, { capture: true, signal: listening.signal })
}
