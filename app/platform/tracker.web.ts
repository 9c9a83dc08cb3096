import { debounceTime, firstValueFrom, fromEvent, merge, of, timer } from 'rxjs'
import type * as phone from './tracker'

/** Milliseconds without a touch until a page counts as idle, and the longest wait for that. */
const IDLE_DELAY = 700
const MAX_WAIT = 15_000

/** Starting the tracker takes several frames, so this waits until nobody scrolls or touches the page. */
function waitForIdle() {
  if (typeof document === 'undefined') return
  const touches = ['pointerdown', 'pointerup', 'touchmove', 'wheel', 'scroll'].map((type) =>
    fromEvent(window, type, { capture: true, passive: true }),
  )
  const rest = merge(of(null), ...touches).pipe(debounceTime(IDLE_DELAY))
  return firstValueFrom(merge(rest, timer(MAX_WAIT)))
}

/** The tracker's script is loaded only here, so no first screen waits for it. */
export const openTracker: typeof phone.openTracker = async ({
  namespace,
  endpoint,
  appVersion,
}) => {
  await waitForIdle()
  const [snowplow, { ScreenTrackingPlugin, trackScreenView }] = await Promise.all([
    import('@snowplow/browser-tracker'),
    import('@snowplow/browser-plugin-screen-tracking'),
  ])
  snowplow.newTracker(namespace, endpoint, {
    appId: 'ombrix',
    appVersion,
    stateStorageStrategy: 'localStorage',
    credentials: 'omit',
    keepalive: true,
    plugins: [ScreenTrackingPlugin({ screenEngagementAutotracking: false })],
  })
  const to = [namespace]
  return {
    event: (event) => snowplow.trackStructEvent(event, to),
    screen: (name, context) => trackScreenView({ name, context }, to),
    record: (event) => snowplow.trackSelfDescribingEvent({ event }, to),
    setUser: (id) => snowplow.setUserId(id, to),
  }
}
