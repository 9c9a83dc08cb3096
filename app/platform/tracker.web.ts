import type * as phone from './tracker'

/** The tracker's script is loaded only here, so no first screen waits for it. */
export const openTracker: typeof phone.openTracker = async ({
  namespace,
  endpoint,
  appVersion,
}) => {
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
