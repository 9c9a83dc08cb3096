import analytics from '../core/analytics/analyticsStream'
import auth from '../core/auth'
import log from '../core/log'
import navigation from '../core/navigation/navigationStream'
import { rehydrateStream as rehydrate } from '../core/rehydrate'
import type { Stream } from '../core/stream'
import alerts from './alerts'
import avatar from './avatar'
import collections from './collections'
import comments from './comments'
import curatedMedia from './curatedMedia'
import details from './details'
import downloads from './downloads'
import fanOuts from './fanOuts'
import follows from './follows'
import followUps from './followUps'
import likes from './likes'
import lists from './lists'
import me from './me'
import media from './media'
import mediaStats from './mediaStats'
import meetups from './meetups'
import monthlyStats from './monthlyStats'
import notifications from './notifications'
import posts from './posts'
import reactions from './reactions'
import search from './search'
import searchSuggestions from './searchSuggestions'
import sharing from './sharing'
import tags from './tags'
import uploads from './uploads'
import userStats from './userStats'
import users from './users'

/** Everything that listens to the actions from the start, in the order of subscription. */
export const streamRegistry = {
  log,
  analytics,
  auth,
  alerts,
  avatar,
  collections,
  comments,
  curatedMedia,
  details,
  downloads,
  fanOuts,
  follows,
  followUps,
  likes,
  lists,
  me,
  media,
  mediaStats,
  meetups,
  monthlyStats,
  navigation,
  notifications,
  posts,
  reactions,
  rehydrate,
  search,
  searchSuggestions,
  sharing,
  tags,
  uploads,
  users,
  userStats,
} satisfies Readonly<Record<string, Stream>>
