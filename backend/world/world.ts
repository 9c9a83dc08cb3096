import type { Id, Notification, ReactionType, UserAttributes } from '../../app/core/api'
import type { ArticleRecord } from './article'
import type { ChallengeRecord } from './challenge'
import type { CommentRecord, CommunityRecord, PostRecord } from './community'
import { Figures } from './figures'
import type { Attendance, MeetupRecord } from './meetup'
import { Ties } from './ties'
import type { Moment } from './time'

export type UserRecord = {
  id: Id
  email: string
  unconfirmedEmail?: string
  password: string
  /** What the user wrote about themselves, under the names of the API. */
  profile: Pick<
    UserAttributes,
    | 'first_name'
    | 'last_name'
    | 'username'
    | 'bio'
    | 'location'
    | 'website'
    | 'instagram'
    | 'twitter'
    | 'youtube'
    | 'tiktok'
    | 'paypal'
    | 'phone'
  >
  choices: {
    open_to_give_feedback: boolean
    open_to_receive_feedback: boolean
    subscribed_photographer_stats: boolean
    subscribed_photographer_news: boolean
    subscribed_photographer_milestones: boolean
  }
  /** Name of the picture under `/files/avatars/`. */
  avatar?: string
  confirmedAt: Moment
  /** Years as a hero, the newest first. */
  heroYears: readonly number[]
  heroStatus: '' | 'invited' | 'accepted'
  staff: boolean
  offLeaderboard: boolean
  acknowledgements: string[]
  /** Uploads allowed in 24 hours; missing: no limit. */
  uploadLimit?: number
  uploads: Moment[]
  /** The account was closed, and nobody can sign in to it. */
  closed?: boolean
  /** The token of a provider's sign-in, in place of an email address and a password. */
  provider?: string
}

export type MediumRecord = {
  id: Id
  userId: Id
  kind: 'photo' | 'video'
  title: string
  tags: readonly string[]
  createdAt: Moment
  approvedAt: Moment
  starred: boolean
  views: number
  downloads: number
  width: number
  height: number
  /** Red, green, blue. */
  color: readonly [number, number, number]
  /** The picture or clip behind it: a sample's name, or the path of an uploaded file. */
  source: string
  uploaded?: { filename: string }
  camera?: Camera
  place?: Place
}
export type Camera = {
  manufacturer: string
  camera: string
  focal_length: string
  aperture: string
  shutter_speed: string
  iso: string
}
export type Place = { name: string; latitude: number; longitude: number }

export type CollectionRecord = {
  id: Id
  userId: Id
  title: string
  description: string | null
  private: boolean
  createdAt: Moment
}

/** A notification for the user `to`. */
export type Notice = {
  id: Id
  kind: Notification['attributes']['kind']
  to: Id
  /** Everyone who had done it by then, the last one first. Empty for news from the service itself. */
  by: readonly Id[]
  at: Moment
  seen: boolean
  mediumId?: Id
  reaction?: ReactionType
  /** The post that a notification of a comment, a reply or a reaction opens. */
  postId?: Id
  commentId?: Id
  collectionId?: Id
  /** The text of news from the service itself. `values` fill the gaps in `raw`; "{site}" stands for its address. */
  message?: { raw: string; markdown?: string; values?: Readonly<Record<string, string>> }
}

/** A site elsewhere that shows a medium. */
export type Mention = {
  mediumId: Id
  site: string
  /** Name of a sample among the avatars. */
  logo: string
  pages: readonly string[]
}

/** All that the service knows. Records are plain; whatever joins two of them is a tie. */
export class World {
  readonly users = new Map<Id, UserRecord>()
  readonly media = new Map<Id, MediumRecord>()
  readonly collections = new Map<Id, CollectionRecord>()
  readonly communities = new Map<Id, CommunityRecord>()
  readonly posts = new Map<Id, PostRecord>()
  readonly comments = new Map<Id, CommentRecord>()
  readonly challenges = new Map<Id, ChallengeRecord>()
  readonly meetups = new Map<Id, MeetupRecord>()
  readonly attendances: Attendance[] = []
  readonly articles = new Map<Id, ArticleRecord>()
  /** The curated feed, fixed at the start. */
  feed: readonly { id: Id; at: Moment }[] = []

  /** User to user. */
  readonly follows = new Ties()
  /** User to community. */
  readonly memberships = new Ties()
  /** User to medium. */
  readonly likes = new Ties()
  readonly downloads = new Ties()
  readonly reactions: Readonly<Record<ReactionType, Ties>> = {
    technical: new Ties(),
    emotional: new Ties(),
    stylistic: new Ties(),
  }
  /** Collection to medium. */
  readonly collected = new Ties()

  /** Challenge to medium. */
  readonly entries = new Ties()

  readonly figures = new Figures()
  readonly mentions: Mention[] = []
  notices: Notice[] = []

  /** The relations from which a deleted medium must be removed. */
  readonly tiesOfMedia: readonly Ties[] = [
    this.likes,
    this.downloads,
    ...Object.values(this.reactions),
    this.collected,
    this.entries,
  ]

  /** Above all seeded ids, also those for benchmarks. No two kinds share an id, as control calls have only that. */
  private readonly lastIds = {
    user: 1000,
    medium: 19000,
    post: 29000,
    comment: 39000,
    notice: 49000,
  }
  newId(kind: keyof typeof this.lastIds): Id {
    return String(++this.lastIds[kind])
  }
}

/** Reviewed and open to everyone. */
export const isApproved = ({ approvedAt }: MediumRecord) => approvedAt <= Date.now()
