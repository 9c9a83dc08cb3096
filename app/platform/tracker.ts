import type { Tracker, TrackerOptions } from './tracker.types'

export async function openTracker(options: TrackerOptions): Promise<Tracker> {
  const { newTracker } = await import('@snowplow/react-native-tracker')
  const tracker = await newTracker({
    ...options,
    appId: 'ombrix',
    screenEngagementAutotracking: false,
    lifecycleAutotracking: false,
    // As long as for every other request: the default of five seconds is too short for a slow connection.
    connectionTimeout: 30_000,
  })
  return {
    event: (event) => tracker.trackStructuredEvent(event),
    screen: (name, context) => tracker.trackScreenViewEvent({ name }, context),
    record: (record) => tracker.trackSelfDescribingEvent(record),
    // The tracker leaves an empty id out.
    setUser: (id) => tracker.setUserId(id ?? ''),
  }
}
