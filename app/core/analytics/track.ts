import type { StructuredEvent } from '../../platform/tracker.types'
import { EXPERIMENTAL, getAnalyticsVendor } from '../config'
import { ensureString } from '../texts/text'
import { report } from './report'

type Values = Readonly<Record<string, unknown>>

/** The longest name that the event analytics take. */
export const MAX_FIREBASE_EVENT_LENGTH = 32

/** The schemas that describe our own records. */
const schema = (name: string) => `iglu:${getAnalyticsVendor()}/${name}/jsonschema/1-0-0`

const record = (name: string, data: Record<string, unknown>) =>
  report((tracker) => tracker.record({ schema: schema(name), data }))

type EventDescription = Omit<StructuredEvent, 'action'> & {
  action: unknown
  /** With a name, the event goes to the event analytics too, with all further fields. */
  name?: string
  [parameter: string]: unknown
}

export function trackEvent(event: EventDescription) {
  const { name, category, action, label, property, value, ...params } = event
  if (name) logToFirebase(name, params)
  logToSnowplow({ category, action: ensureString(action), label, property, value })
}

export const logToSnowplow = (event: StructuredEvent) => report((tracker) => tracker.event(event))

export function logToFirebase(name: string, params?: Values) {
  if (name.length > MAX_FIREBASE_EVENT_LENGTH) {
    console.error(`firebase will crash if sent this event: ${name}`)
  } else if (!EXPERIMENTAL) {
    record('event', { name, ...(params && { params }) })
  }
}

export function trackScreen(name: string, params?: Values | null) {
  const context = params ? [{ schema: schema('screenprops'), data: sanitizeData(params) }] : []
  report((tracker) => tracker.screen(name, context))
  if (!EXPERIMENTAL) {
    record('event', { name: 'screen_view', params: { screen_name: name, screen_class: name } })
  }
}

/** Leaves out what is personal. */
const sanitizeData = ({ attributes, email, password, ...data }: Values) => data

/** The id is sent with every later report; null removes it. */
export const setSnowplowUserId = (id: string | null) => report((tracker) => tracker.setUser(id))

export const logEngagement = (name: string, properties: Values = {}) =>
  record('engagement', { name, properties })

/** Tells the service that sends the push messages whom this device belongs to. */
export const setEngagementUser = (id: string) => record('engagement_user', { id })
export const registerPushToken = (token: string) => record('push_token', { token })

/** A crash that the app survived. Only the error's own text and stack are sent: other data may be private. */
export const logCrash = ({ name, message, stack = '' }: Error) =>
  record('crash', { name, message, stack })
