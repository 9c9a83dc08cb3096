import { Platform } from 'react-native'
import type { Id } from '../api'
import { MAX_FIREBASE_EVENT_LENGTH, trackEvent } from './track'

/** Reports what a user does about the meetup `id`; `property` is the id of that user. */
export const trackMeetup = (id: Id, event: string, about: { label: string; property?: string }) =>
  trackEvent({
    name: `meetup_${id}_${Platform.OS}_${event}`.slice(0, MAX_FIREBASE_EVENT_LENGTH),
    category: 'track-click',
    action: 'meetups',
    value: Number(id),
    ...about,
  })
