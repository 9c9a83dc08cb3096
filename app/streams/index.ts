import analytics from '../core/analytics/analyticsStream'
import log from '../core/log'
import navigation from '../core/navigation/navigationStream'
import type { Stream } from '../core/stream'
import alerts from './alerts'
import collections from './collections'
import comments from './community/comments'
import notifications from './community/notifications'
import posts from './community/posts'
import details from './details'
import fanOuts from './fanOuts'
import followUps from './followUps'
import lists from './lists'
import curatedMedia from './media/curatedMedia'
import downloads from './media/downloads'
import likes from './media/likes'
import media from './media/media'
import mediaStats from './media/mediaStats'
import reactions from './media/reactions'
import sharing from './media/sharing'
import meetups from './meetups'
import search from './search/search'
import searchHistory from './search/searchHistory'
import searchSuggestions from './search/searchSuggestions'
import auth from './session/auth'
import { rehydrateStream as rehydrate } from './session/rehydrate'
import monthlyStats from './stats/monthlyStats'
import userStats from './stats/userStats'
import dailyLimit from './uploads/dailyLimit'
import tags from './uploads/tags'
import unsent from './uploads/unsent'
import uploads from './uploads/uploads'
import avatar from './users/avatar'
import follows from './users/follows'
import me from './users/me'
import users from './users/users'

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
  dailyLimit,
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
  searchHistory,
  searchSuggestions,
  sharing,
  tags,
  unsent,
  uploads,
  users,
  userStats,
} satisfies Readonly<Record<string, Stream>>
