import { Platform } from 'react-native'
import type { Id } from '../api'
import { MAX_FIREBASE_EVENT_LENGTH, trackEvent } from './track'

/** Tells what the user `property` does about the meetup `id`. */
export const trackMeetup = (id: Id, event: string, about: { label: string; property?: string }) =>
  trackEvent({
    name: `meetup_${id}_${Platform.OS}_${event}`.slice(0, MAX_FIREBASE_EVENT_LENGTH),
    category: 'track-click',
    action: 'meetups',
    value: Number(id),
    ...about,
  })
