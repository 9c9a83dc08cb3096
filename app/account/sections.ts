import type { Key } from '../core/texts/translation'
import type { EditableField } from '../streams/users/me'

/** The parts of the profile that are edited one at a time, beside the personal details. */
export const sections = [
  { field: 'email', title: 'common.email' },
  { field: 'instagram', title: 'common.instagram' },
  { field: 'twitter', title: 'common.twitter' },
  { field: 'website', title: 'common.website' },
  { field: 'paypal', title: 'settings.paypal' },
  { field: 'notifications', title: 'common.notifications' },
] as const satisfies readonly { field: string; title: Key }[]

export type ProfileSection = (typeof sections)[number]['field']

/** The checkboxes of the section `notifications`. */
export const choices = [
  'open_to_give_feedback',
  'open_to_receive_feedback',
  'subscribed_photographer_stats',
  'subscribed_photographer_news',
  'subscribed_photographer_milestones',
] as const

/** What is edited in a section, or in the personal details. */
export function getFields(section?: ProfileSection): readonly EditableField[] {
  if (!section) return ['first_name', 'last_name', 'bio']
  return section === 'notifications' ? choices : [section]
}
