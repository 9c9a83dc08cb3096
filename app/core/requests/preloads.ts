// What a route loads each time it is entered, as one action. `streams/fanOuts` has the requests that this starts, and
// `streams/followUps` those that their answers call for.

import {
  type Action,
  communityHub,
  explore,
  getBlogPage,
  getChallengePage,
  getChallenges,
  getCollectionMedia,
  getCommunityPostDetails,
  getCommunityPostMulti,
  getMeetupPage,
  getMeWithEverything,
  getMonthlyStats,
  getMyMilestoneStats,
  getNotificationsMulti,
  getSingleMedia,
  getUserWithAll,
  getYearInReview,
  home,
  refreshMyMediaApproved,
} from '../actions'
import type { Id } from '../api'
import type { Params, RouteName } from '../navigation/routes'

type Preload = (params?: Params) => Action | undefined

const ofId =
  (get: (id: Id) => Action, name = 'id'): Preload =>
  (params) => {
    const id = params?.[name]
    return typeof id === 'string' && id ? get(id) : undefined
  }
const editedPost = ofId(getCommunityPostDetails, 'postId')

/** By route. The routes of single records take the id from their params. */
export const preloads: Readonly<Partial<Record<RouteName, Preload>>> = {
  Home: home,
  Blog: ofId(getBlogPage),
  Challenge: ofId(getChallengePage),
  Collection: ofId(getCollectionMedia),
  CommunityHub: communityHub,
  Explore: explore,
  Media: ofId(getSingleMedia),
  MeetupEvent: ofId(getMeetupPage),
  MilestoneCelebration: getMyMilestoneStats,
  MonthlyStats: getMonthlyStats,
  Notifications: getNotificationsMulti,
  PostDetail: ofId(getCommunityPostMulti),
  PostEdit: (params) => editedPost(params) ?? refreshMyMediaApproved(),
  Upload: () => getChallenges(),
  User: ofId(getUserWithAll),
  YearInReview: getYearInReview,
  Me: getMeWithEverything,
  Profile: getMeWithEverything,
}
