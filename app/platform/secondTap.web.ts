import type * as phone from './secondTap'

/** Two taps within this time and distance are one double tap. */
const DOUBLE_TAP = { time: 500, distance: 50 }

/** What zoomable photos, buttons and links listen to. */
const presses = ['pointerdown', 'mousedown', 'click'] as const

export const ignoreSecondTap: typeof phone.ignoreSecondTap = () => {
  // The press that is being handled. A key's is no tap.
  const first = window.event
  if (!(first instanceof MouseEvent) || first.detail === 0) return
  const isMouse = 'pointerType' in first && first.pointerType === 'mouse'
  // Browsers count the clicks of a mouse, but not always the taps of a finger. A key's click has the number 0.
  const second = isMouse ? 2 : 1

  const listening = new AbortController()
  /** Decided when a press begins, and kept until it ends: otherwise a slow tap's `click` would come too late. */
  let isSecond = false
  const handlePress = (event: MouseEvent) => {
    const isStart = event.type === 'pointerdown'
    if (isStart) {
      if (event.timeStamp - first.timeStamp > DOUBLE_TAP.time) return listening.abort()
      const distance = Math.hypot(event.clientX - first.clientX, event.clientY - first.clientY)
      isSecond = distance <= DOUBLE_TAP.distance
    }
    // A finger that comes down may also begin to pinch the photo.
    const isAllowed = isStart ? !isMouse : event.detail < second
    if (!isSecond || isAllowed) return
    event.preventDefault()
    event.stopImmediatePropagation()
  }
  for (const press of presses)
    addEventListener(press, handlePress, { capture: true, signal: listening.signal })
}
