import { type Action, FLUSH } from '../../app/core/actions'
import type {
  Challenge,
  Collection,
  Comment,
  CurrentUser,
  FlatUser,
  Medium,
  MediumAttributes,
  MeetupEvent,
  Photo,
  Post,
  User,
} from '../../app/core/api'
import { type AppState, reducer } from '../../app/state'

/** The state after these actions, from the start or from a state before. */
export const after = (
  actions: readonly Action[],
  state: AppState = reducer(undefined, { type: FLUSH }),
): AppState => actions.reduce(reducer, state)

export const flatUser = (id: string, fields: Partial<FlatUser> = {}): FlatUser => ({
  id,
  first_name: 'Ada',
  last_name: 'Berg',
  username: `ada${id}`,
  slug: `ada${id}`,
  avatar: null,
  bio: '',
  location: '',
  website: '',
  instagram: '',
  twitter: '',
  youtube: '',
  tiktok: '',
  paypal: '',
  donate_url: null,
  email: '',
  phone: '',
  confirmed: true,
  following: false,
  followers_count: 0,
  followings_count: 0,
  photos_count: 0,
  media_count: 0,
  collections_count: 0,
  image_views_all_time: 0,
  image_views_last_30_days: 0,
  leaderboard_all_time_position: 0,
  leaderboard_last_30_days_position: 0,
  hide_from_leaderboard: false,
  last_uploaded_at: null,
  preview_images: [],
  hero: false,
  active_hero: false,
  staff: false,
  badges: [],
  open_to_receive_messages: false,
  ...fields,
})

export const user = (id: string, fields?: Partial<FlatUser>): User => {
  const { id: _, ...attributes } = flatUser(id, fields)
  return { id, type: 'users', attributes }
}

/** The signed-in user, who may upload so much a day. */
export const currentUser = (daily_upload_limit: {
  max: number
  remaining: number
}): CurrentUser => ({
  ...user('1'),
  attributes: {
    ...user('1').attributes,
    unconfirmed_email: null,
    photographer_status: 'approved',
    hero_status: '',
    acknowledgements: [],
    open_to_give_feedback: false,
    open_to_receive_feedback: false,
    subscribed_photographer_stats: false,
    subscribed_photographer_news: false,
    subscribed_photographer_milestones: false,
  },
  meta: {
    policy: {
      delete: true,
      set_username: true,
      set_address: true,
      can_view_posts: true,
      media: { upload: true, submit_to_challenges: true, daily_upload_limit },
    },
  },
})

const renditions: Photo['image'] = {
  small: 's',
  medium: 'm',
  large: 'l',
  fixed_width_medium: 'fm',
  fixed_width_large: 'fl',
  download_link: 'd',
}

const photo: MediumAttributes & Photo = {
  title: '',
  slug: '',
  width: 40,
  height: 30,
  user: flatUser('1'),
  tags: [],
  status: 'approved',
  pending: false,
  starred: false,
  liked: false,
  reactions: {
    technical: { reacted: false, count: 3 },
    emotional: { reacted: false, count: 0 },
    stylistic: { reacted: true, count: 0 },
  },
  collection_ids: [],
  donate_url: null,
  main_color: [0, 0, 5],
  image: renditions,
}

export const medium = (id: string, fields: Partial<typeof photo> = {}): Medium => ({
  id,
  type: 'media',
  attributes: { ...photo, ...fields },
  meta: { policy: { can_react: true, delete: false } },
})

export const collection = (
  id: string,
  fields: Partial<Collection['attributes']> = {},
): Collection => ({
  id,
  type: 'collections',
  attributes: {
    title: id,
    description: null,
    private: false,
    collection_media_count: 1,
    preview_images: [],
    ...fields,
  },
})

/** A meetup that anyone may join, as a visitor sees it. */
export const meetup = (
  id: string,
  fields: Partial<MeetupEvent['attributes']> = {},
): MeetupEvent => ({
  id,
  type: 'events',
  attributes: {
    title: 'A walk at dawn',
    subtitle: '',
    description: '',
    slug: 'a-walk-at-dawn',
    start_at: '2099-01-05T06:00:00Z',
    temporal_status: 'upcoming',
    ticketed: true,
    status: null,
    joined: false,
    ...fields,
  },
  relationships: { organizers: { data: [] } },
  meta: { policy: { check_in_user: false } },
})

/** A challenge that is open to everyone, for a long time. */
export const challenge = (
  id: string,
  fields: Partial<Challenge['attributes']> = {},
): Challenge => ({
  id,
  type: 'challenges',
  attributes: {
    title: `Challenge ${id}`,
    slug: id,
    short_description: '',
    subtitle: '',
    description: '',
    end_date: '2100-01-01T00:00:00Z',
    featured_media: [],
    medium_type: 'any',
    media_count: 0,
    photographers_count: 0,
    photographers_avatars: [],
    heroes_only: false,
    submissions_opened_to_user: true,
    ...fields,
  },
})

export const comment = (id: string, fields: Partial<Comment['attributes']> = {}): Comment => ({
  id,
  type: 'comments',
  attributes: {
    text: 'Nice',
    created_at: '2026-01-05T12:00:00Z',
    post_id: '5',
    author: user('2'),
    replies_count: 0,
    highlighted_reply: null,
    attachments: [],
    ...fields,
  },
  meta: { policy: { can_reply: true, can_edit: false, can_delete: false } },
})

export const post = (id: string, fields: Partial<Post['attributes']> = {}): Post => ({
  id,
  type: 'posts',
  attributes: {
    author: user('1'),
    community: { id: '1' },
    description: '',
    media: [],
    comments_count: 0,
    created_at: '2026-01-05T12:00:00Z',
    edited_at: null,
    pinned: false,
    highlighted_comment: null,
    highlighted_commenters: [],
    ...fields,
  },
  meta: { policy: { can_comment: true, can_reply: true, can_edit: false, can_delete: false } },
})

export const page = <R>(data: R[], current_page = 1, total_results = data.length) => ({
  data,
  pagination: { current_page, total_pages: 9, total_results },
})
