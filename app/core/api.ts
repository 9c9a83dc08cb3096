/** The service's records, as they are sent. The app and the local service share these types. */

export type Id = string
/** UTC, such as "2026-01-05T12:00:00Z". */
export type Time = string
export type Url = string

export type Resource<T extends string, A> = { id: Id; type: T; attributes: A }
export type Ref = { id: Id; type: 'users' }

/** What the caller may do. A right that isn't named is refused. */
type Rights<Name extends string> = {
  meta?: { policy?: { readonly [N in Name]?: boolean } | null } | null
}

export type One<R> = { data: R; included?: readonly object[] }
export type Page<R> = { data: readonly R[]; pagination?: Pagination; meta?: object }
export type Feed<R> = { data: readonly R[]; pagination?: CursorPagination }

export type Pagination = { current_page: number; total_pages: number; total_results: number }
/** `cursor` asks for the page after this one; it is there on the last page too. */
export type CursorPagination = { cursor: Time; more_data: boolean }

/** `error_messages` are whole sentences for the user, `errors` the same by form field. */
export type ErrorBody = {
  error_messages?: readonly string[]
  errors?: Readonly<Record<string, readonly string[] | string>>
  error?: string
  message?: string
}

// Media

export type ReactionType = 'technical' | 'emotional' | 'stylistic'

export type Medium = Resource<'media', MediumAttributes> & Rights<'can_react' | 'delete'>

export type MediumAttributes = {
  title: string
  slug: string
  /** Pixels of the full file. */
  width: number
  height: number
  user?: FlatUser | null
  tags?: string[] | null
  status: 'uploaded' | 'approved'
  /** Waits for review. */
  pending: boolean
  /** Chosen by the editors. */
  starred: boolean
  liked: boolean
  reactions: Record<ReactionType, { reacted: boolean; count: number }>
  /** Those of the caller's collections that hold it. */
  collection_ids: Id[]
  donate_url: Url | null
  original_filename?: string
  /** In the list of a challenge's winners only. */
  prize_category?: string
} & (Photo | Video)

export type Photo = {
  /** Red, green, blue, 0 to 255. */
  main_color: [number, number, number]
  image: {
    small: Url
    medium: Url
    large: Url
    fixed_width_medium: Url
    fixed_width_large: Url
    /** Full size. */
    download_link: Url
  }
  video?: never
}

export type Video = {
  video: {
    src: Url
    /** A short cut without sound. */
    preview_src: Url
    thumbnail: { small: Url; medium: Url; large: Url }
    download_link: Url
    video_files: { width: number; height: number; download_link: Url }[]
  }
  image?: never
  main_color?: never
}

/** Has the id of its medium. */
export type MediumDetails = Resource<
  'media_details',
  {
    /** Seconds. */
    duration?: number
    fps?: number
    /** Bytes. */
    size?: number
    camera?: string | null
    manufacturer?: string | null
    software?: string
    focal_length?: string
    aperture?: string
    /** Seconds as a decimal, such as "0.004". */
    shutter_speed?: string
    iso?: string
    location?: string
    latitude?: number
    longitude?: number
    /** Brings the authors of the similar media's first page. */
    similar_media?: { id: Id; user?: FlatUser | null }[] | null
  }
>

export type MediumStats = { views: number; downloads: number }

// People

export type User = Resource<'users', UserAttributes> & Rights<'can_view_posts'>
export type FlatUser = { id: Id } & UserAttributes

export type UserAttributes = {
  first_name: string
  last_name: string
  username: string
  slug: string
  profile_url?: Url
  avatar: { small: Url; medium: Url } | null
  bio: string
  location: string
  website: string
  instagram: string
  twitter: string
  youtube: string
  tiktok: string
  paypal: string
  donate_url: Url | null
  /** Empty for everyone but the caller, like `phone`. */
  email: string
  phone: string
  confirmed: boolean
  /** The caller follows this person. */
  following: boolean
  followers_count: number
  followings_count: number
  photos_count: number
  media_count: number
  collections_count: number
  image_views_all_time: number
  image_views_last_30_days: number
  /** 0 without a place. */
  leaderboard_all_time_position: number
  leaderboard_last_30_days_position: number
  hide_from_leaderboard: boolean
  last_uploaded_at: Time | null
  preview_images: Url[]
  preview_photos?: { url: Url }[]
  hero: boolean
  active_hero: boolean
  staff: boolean
  /** Hero badges first, newest first. */
  badges: { kind: string; year: string; active: boolean }[]
  open_to_receive_messages: boolean
}

export type CurrentUser = Resource<
  'users',
  UserAttributes & {
    unconfirmed_email: string | null
    photographer_status: 'no_photographer' | 'applied' | 'approved'
    hero_status: '' | 'invited' | 'accepted'
    /** Keys of notices that were closed. */
    acknowledgements: string[]
    open_to_give_feedback: boolean
    open_to_receive_feedback: boolean
    subscribed_photographer_stats: boolean
    subscribed_photographer_news: boolean
    subscribed_photographer_milestones: boolean
  }
> & {
  meta: {
    policy: {
      delete: boolean
      set_username: boolean
      set_address: boolean
      can_view_posts: boolean
      media: {
        upload: boolean
        submit_to_challenges: boolean
        /** Missing: no limit. */
        daily_upload_limit?: { max: number; remaining: number }
      }
    }
  }
}

export type SignIn = { token: string; user_id: Id; new_user: boolean; data: CurrentUser }

// Collections

export type Collection = Resource<
  'collections',
  {
    title: string
    description: string | null
    private: boolean
    collection_media_count: number
    preview_images: Url[]
  }
>

// Community

export type Community = Resource<'community', { name: string; slug: string }> &
  Rights<'1024_community_experience' | 'can_create_post'> & {
    relationships?: { community_managers?: { data?: Ref[] } } | null
  }
export type CommunityManager = Resource<
  'users',
  Omit<UserAttributes, 'avatar'> & { avatar: { url: Url } }
>

export type Post = Resource<
  'posts',
  {
    author?: User | null
    community?: { id: Id } | null
    description: string
    /** A deleted medium may leave null, or only its id. */
    media?: (Medium | Pick<Medium, 'id' | 'type'> | null)[] | null
    /** Comments and replies. */
    comments_count: number
    created_at: Time
    edited_at: Time | null
    pinned: boolean
    /** The newest one. */
    highlighted_comment?: InnerComment | null
    highlighted_commenters?: User[] | null
  }
> &
  Rights<'can_comment' | 'can_reply' | 'can_edit' | 'can_delete'>

/** A comment on a post, or a reply to a comment. */
export type Comment = Resource<
  'comments',
  {
    text: string
    created_at: Time | null
    post_id: Id
    /** Replies only. */
    parent_comment_id?: Id
    author?: User | null
    replies_count: number
    /** The newest one. */
    highlighted_reply?: InnerComment | null
    attachments?: Resource<'attachments', { attachment_type: 'medium'; medium: Medium }>[] | null
  }
> &
  Rights<'can_reply' | 'can_edit' | 'can_delete'>

/** A comment within another record may have lost all but its id. */
export type InnerComment = Pick<Comment, 'id'> & { attributes?: Comment['attributes'] | null }

export type Reaction = Resource<
  'reactions',
  { type: ReactionType; created_at: Time; user?: User | null }
>

// Challenges, meetups, blog

export type Challenge = Resource<
  'challenges',
  {
    title: string
    slug: string
    short_description: string
    subtitle: string
    /** Markdown, like `tips_and_conditions`. */
    description: string
    tips_and_conditions?: string
    /** Missing or past: closed. */
    end_date?: Time
    featured_media: FlatMedium[]
    medium_type: 'any' | 'photo' | 'video'
    media_count: number
    photographers_count: number
    photographers_avatars: Url[]
    prize_title?: string
    sponsor_name?: string
    sponsor_link?: Url
    sponsor_description?: string
    sponsor_image?: Url
    heroes_only: boolean
    submissions_opened_to_user: boolean
    terms_and_conditions_url?: Url
  }
>
export type FlatMedium = { id: Id } & MediumAttributes
export type Prize = Resource<'prizes', { title: string; category: string; image?: Url }>

export type MeetupEvent = Resource<
  'events',
  {
    title: string
    subtitle: string
    /** Markdown. */
    description: string
    slug: string
    start_at: Time
    end_at?: Time
    /** A zone name, such as "Europe/Helsinki". */
    time_zone?: string
    location?: {
      name: string
      city: string
      country: string
      description: string
      google_place_id: string
      latitude: number
      longitude: number
      location: string
    }
    /** Wins over the picture of `medium_id`. */
    image?: { url: Url }
    medium_id?: Id
    temporal_status: 'upcoming' | 'past'
    ticketed: boolean
    /** The caller's own attendance. */
    status: null | 'joined' | 'canceled' | 'checked_in'
    joined: boolean
  }
> &
  Rights<'check_in_user'> & { relationships?: { organizers?: { data?: Ref[] } } | null }

export type BlogPost = Resource<
  'blog_posts',
  {
    title: string
    slug: string
    description: string
    post_type: 'news' | 'tips' | 'stories'
    publish_at: Time
    /** The cover. */
    medium_id: Id
    /** The body: markdown with elements of the site's own. */
    ombrix_markdown: string
    blog_author: { avatar: Url; full_name: string; bio: string }
    user: { id: Id }
  }
>

// Notifications

export type Notification = Resource<
  'notifications',
  {
    kind:
      | 'comment'
      | 'reaction'
      | 'reply'
      | 'follow'
      | 'like'
      | 'download'
      | 'featured_collection'
      | 'custom'
      | 'stats'
      | 'welcome'
    seen: boolean
    created_at: Time
    icon: { src: Url }
    /** `raw` has placeholders such as "%{actors}", filled from `meta`. */
    message: { raw: string; markdown?: string }
    medium?: { id: Id; src: Url; type: 'photo' | 'video' }
  }
> & {
  meta: {
    /** An actor without an id stands for the others. */
    actors?: { data?: { id: Id | null; type: 'users'; attributes: { full_name: string } }[] | null }
    reaction_count?: number
    reaction_type?: ReactionType
    first_comment?: boolean
    first_reaction?: boolean
    /** How the comment begins. */
    text?: string
    post_id?: Id
    comment_id?: Id
    parent_comment_id?: Id
    collection_uid?: Id
    [placeholder: string]: unknown
  }
}

// Statistics. Each resource has the id of its user.

export type Span = 'last_30_days' | 'all_time'
export type Figure = 'views' | 'downloads' | 'likes' | 'followers'

export type StatsOverview = Resource<'user_stats', Record<Figure, number> & { span: Span }>
/** One point a day ("2026-01-05"), or a month for all time ("2026-01"). */
export type StatsGraphs = Resource<'user_stats', Record<Figure, { date: string; value: number }[]>>
/** `last_update` counts seconds since 1970. */
export type LiveViews = Resource<
  'user_stats',
  { total: number; per_second: number; last_update: number }
>
export type PopularTopics = Resource<'user_stats', { popular_topics: string[] }>
/** `context`: the place above, the user's own, the place below. */
export type Leaderboard = Resource<
  'user_stats',
  {
    podium: LeaderboardPlace[]
    context: LeaderboardPlace[]
    user_in_podium: boolean
    user_position: number
    span: Span
  }
>
export type LeaderboardPlace = {
  position: number
  user: {
    id: Id
    first_name: string
    last_name: string
    views: number
    avatar: { medium: Url }
  }
}
export type FeaturedExternally = Resource<
  'featured_externally',
  {
    domain: { site: string; logo: Url | null; urls: Url[] }
    medium: { image: { medium: Url } }
  }
>

// Search and tags

export type SearchMeta = {
  /** Of all three kinds, whichever was asked for. */
  total_results: { photos: number; videos: number; users: number }
  related_searches: (string | { term: string })[]
  spelling_suggestion?: string
}
/** A list item without `attributes`. */
export type TrendingSearch = { query: string; image: Url }
/** Lower case. */
export type Tag = string

// Uploads

/** The file is sent as a form: `fields` in their order, then the file. */
export type UploadTarget = {
  upload_url: Url
  fields: Record<string, string>
  medium_id: Id
  challenge_id?: Id
}
export type AvatarTarget = { upload_url: Url; fields: Record<string, string>; file_name: string }
