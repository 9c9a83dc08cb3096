import { delay } from 'es-toolkit'
import { whenIdle } from '../../platform/idle'
import { openTracker } from '../../platform/tracker'
import type { Tracker } from '../../platform/tracker.types'
import { getSnowplowUrl, VERSION, waitForConfig } from '../config'

/** Milliseconds. The tracker must not slow down the first screen. */
const START_DELAY = 3000

let tracker: Promise<Tracker> | undefined

async function open() {
  await delay(START_DELAY)
  await waitForConfig()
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

/** Everything that the app reports leaves here, in the order of the calls. */
export function report(tell: (tracker: Tracker) => void) {
  getTracker()
    .then(tell)
    .catch(() => {
      // Users needn't know about a lost report.
    })
}
