import type { Challenge, Id } from '../../app/core/api'
import type { Moment } from './time'
import type { MediumRecord, UserRecord } from './world'

export type ChallengeRecord = {
  id: Id
  title: string
  /** One line for cards; `subtitle` stands under the title, `description` and `tips` are markdown. */
  short: string
  subtitle: string
  description: string
  tips?: string
  /** If missing, the challenge takes no entries. */
  endsAt?: Moment
  type: Challenge['attributes']['medium_type']
  heroesOnly: boolean
  /** Media of the header. */
  mediaIds: readonly Id[]
  prizeTitle?: string
  /** The best one first. */
  prizes: readonly Prize[]
  /** In the order of their prizes; empty until the jury is done. */
  winners: readonly { mediumId: Id; category: string }[]
  sponsor?: { name: string; link: string; text: string; mediumId: Id }
}
export type Prize = { category: string; title: string }

export const isOpen = ({ endsAt = 0 }: ChallengeRecord) => endsAt > Date.now()

export const isOpenTo = ({ heroesOnly }: ChallengeRecord, user?: UserRecord) =>
  !heroesOnly || (user !== undefined && user.heroYears.length > 0)

export const takes = ({ type }: ChallengeRecord, { kind }: MediumRecord) =>
  type === 'any' || type === kind
