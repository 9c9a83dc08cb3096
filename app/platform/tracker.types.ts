export type StructuredEvent = {
  category: string
  action: string
  label?: string
  property?: string
  value?: number
}

/** A record together with the address of the schema that describes it. */
type DescribedRecord = { schema: string; data: Record<string, unknown> }

/** Speaks to a Snowplow collector. It delivers the events by itself: no call reports a failure. */
export type Tracker = {
  event: (event: StructuredEvent) => void
  screen: (name: string, context: DescribedRecord[]) => void
  record: (record: DescribedRecord) => void
  /** The id is sent with every later event; null removes it. */
  setUser: (id: string | null) => void
}

export type TrackerOptions = { namespace: string; endpoint: string; appVersion: string }
