import type { Key } from '../core/texts/translation'

/** The parts of the profile that are edited one at a time, beside the personal details. */
export const sections = [
  { field: 'email', title: 'common.email' },
  { field: 'instagram', title: 'common.instagram' },
  { field: 'twitter', title: 'common.twitter' },
  { field: 'website', title: 'common.website' },
  { field: 'paypal', title: 'settings.paypal' },
  { field: 'notifications', title: 'common.notifications' },
] as const satisfies readonly { field: string; title: Key }[]

export type Section = (typeof sections)[number]['field']
