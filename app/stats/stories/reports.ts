import { Platform } from 'react-native'
import { MAX_FIREBASE_EVENT_LENGTH, trackEvent, trackScreen } from '../../core/analytics/track'
import type { StoryItemRecord } from './StoriesViewer'

/** The names of a page for analytics, or `undefined` if it isn't to be reported. */
function describe(item?: StoryItemRecord) {
  const {
    tracking_category: category,
    tracking_label: label,
    tracking_property: property,
  } = item ?? {}
  if (category === undefined || label === undefined || property === undefined) return
  return { category, label, property }
}

/** Reports that a page was shown, shared or closed. */
export function reportPage(item: StoryItemRecord | undefined, action: unknown) {
  const page = describe(item)
  if (!page) return
  const name = `${page.category}_${Platform.OS}_${page.label}`
  trackEvent({ ...page, name: name.slice(0, MAX_FIREBASE_EVENT_LENGTH), action })
}

export function reportScreen(item?: StoryItemRecord) {
  const page = describe(item)
  if (page) trackScreen(`${page.category}_${page.label}`)
}
