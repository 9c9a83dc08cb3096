import { delay } from 'es-toolkit'
import { onAppStateChange } from '../../platform/appState'
import { afterIdle, whenIdle } from '../../platform/idle'
import { openTracker } from '../../platform/tracker'
import type { Tracker } from '../../platform/tracker.types'
import { getSnowplowUrl, VERSION } from '../config'

/** The first screen comes first. */
const HEAD_START = 3000
/** So does what a press sets in motion. */
const PAUSE = 500

let tracker: Promise<Tracker> | undefined

async function open() {
  await delay(HEAD_START)
  await new Promise<void>(whenIdle)
  return openTracker({
    namespace: 'appTracker',
    endpoint: getSnowplowUrl().replace(/\/$/, ''),
    appVersion: VERSION,
  })
}

function getTracker() {
  tracker ??= open().catch((error) => {
    tracker = undefined // the next report tries again
    throw error
  })
  return tracker
}

/** Ends early when the app leaves the front: its page may be closed next. */
const pause = () =>
  new Promise<void>((proceed) => {
    const end = () => {
      callOff()
      stopWatching()
      proceed()
    }
    const callOff = afterIdle(PAUSE, end)
    const stopWatching = onAppStateChange((state) => state !== 'active' && end())
  })

/**
 * Everything that the app reports leaves here, in the order of the calls. Each report has a moment of its own: together,
 * those that have waited for the tracker would hold up the page.
 */
export async function report(tell: (tracker: Tracker) => void) {
  try {
    const tracker = await getTracker()
    await pause()
    tell(tracker)
  } catch {
    // A lost report is no news for the user.
  }
}
