// The requests that one action of a screen starts. `core/requests/preloads` has these actions, and `followUps` the
// requests that the answers call for.

import {
  BLOG_INFO_GET,
  BLOG_PAGE_FAIL,
  BLOG_PAGE_GET,
  BLOG_PAGE_LOAD,
  CHALLENGE_INFO_GET,
  CHALLENGE_PAGE_FAIL,
  CHALLENGE_PAGE_GET,
  CHALLENGE_PAGE_LOAD,
  CHALLENGE_PHOTOGRAPHERS_GET,
  CHALLENGE_PRIZES_GET,
  CHALLENGE_WINNER_GET,
  COLLECTION_INFO_GET,
  COLLECTION_PAGE_FAIL,
  COLLECTION_PAGE_GET,
  COLLECTION_PAGE_LOAD,
  COMMUNITY_POST_FAIL_MULTI,
  COMMUNITY_POST_GET_MULTI,
  COMMUNITY_POST_OK_MULTI,
  COMMUNITYHUB_FAIL,
  COMMUNITYHUB_GET,
  COMMUNITYHUB_OK,
  curatedMedia,
  EXPLORE_FAIL,
  EXPLORE_GET,
  EXPLORE_OK,
  getChallengeMedia,
  getChallenges,
  getCollectionMedia,
  getCollections,
  getCommunityPostDetails,
  getMe,
  getMeDownloads,
  getMeetups,
  getMeetupUsers,
  getMeFeaturedUploads,
  getMeLikes,
  getMonthlyStatsDataAllTime,
  getMonthlyStatsDataRecent,
  getMonthlyStatsLeaderboard,
  getMonthlyStatsTopMedia,
  getMyCollections,
  getNotifications,
  getNotificationsCommunity,
  getPostComments,
  getUser,
  getUserCollections,
  getUserFeaturedUploads,
  getUserLeastPopularMedia,
  getUserLikes,
  getUserMedia,
  getUserPopularMedia,
  getUserPosts,
  getUserStatsFeatured,
  getUserStatsGraphs,
  getUserStatsLeaderboard,
  getUserStatsLiveViews,
  getUserStatsOverview,
  getUserStatsTopics,
  getYearInReviewStatsData,
  HOME_FAIL,
  HOME_GET,
  HOME_OK,
  ME_FAIL_MULTI,
  ME_GET_MULTI,
  ME_NOTIFICATIONS_FAIL_MULTI,
  ME_NOTIFICATIONS_GET_MULTI,
  ME_NOTIFICATIONS_OK_MULTI,
  ME_OK_MULTI,
  MEETUPEVENTS_INFO_GET,
  MEETUPEVENTS_PAGE_FAIL,
  MEETUPEVENTS_PAGE_GET,
  MEETUPEVENTS_PAGE_LOAD,
  MONTHLYSTATS_FAIL_MULTI,
  MONTHLYSTATS_GET_MULTI,
  MONTHLYSTATS_OK_MULTI,
  MY_COLLECTIONS_FAIL_ALL,
  MY_COLLECTIONS_GET_ALL,
  MY_COLLECTIONS_LOAD_ALL,
  MY_COLLECTIONS_REFRESH_ALL,
  MY_MILESTONE_FAIL_MULTI,
  MY_MILESTONE_GET_MULTI,
  MY_MILESTONE_OK_MULTI,
  myCommunities,
  myFollowers,
  myMedia,
  popularSearch,
  popularUsers,
  refreshMeDownloads,
  refreshMeFeaturedUploads,
  refreshMeLikes,
  refreshMyCollections,
  refreshMyMediaApproved,
  USER_FAIL_MULTI,
  USER_GET_WITH_ALL,
  USER_GET_WITH_MEDIA,
  USER_OK_MULTI,
  YEARINREVIEW_FAIL_MULTI,
  YEARINREVIEW_GET_MULTI,
  YEARINREVIEW_OK_MULTI,
} from '../core/actions'
import type { Id } from '../core/api'
import type { Stream } from '../core/stream'
import type { AppState } from '../state'
import { yearInPictures } from '../state/stats/myYearInReview'
import { getSpanChoice } from '../state/stats/userStats'
import { isSignedIn } from '../state/users/auth'
import { getCurrentUserId } from '../state/users/me'
import { createFanOut } from './fanOut'

/** The figures of a profile, for the spans that its panels show. */
function getStats(state: AppState, id: Id) {
  const overview = getSpanChoice(state, id, 'overview')
  return [
    getUserStatsLeaderboard(id, { span: getSpanChoice(state, id, 'leaderboard').span }),
    getUserStatsLiveViews(id),
    getUserStatsTopics(id),
    getUserStatsOverview(id, { span: overview.span }),
    getUserStatsGraphs(id, { span: overview.span }),
  ]
}

/** A visitor's request would be refused, and lead to the sign-in. These stories do without the media then. */
const getOwnMedia = (state: AppState) => (isSignedIn(state) ? [myMedia()] : [])

/** What each screen asks for as a whole, and the loads that this starts. */
const fanOuts = [
  createFanOut({ get: HOME_GET, loaded: HOME_OK, failed: HOME_FAIL }, (_, state) => [
    ...(isSignedIn(state) ? [myCommunities(), refreshMyMediaApproved()] : []),
    curatedMedia(),
    popularSearch(),
  ]),
  createFanOut({ get: EXPLORE_GET, loaded: EXPLORE_OK, failed: EXPLORE_FAIL }, () => [
    getCollections(),
    popularSearch(),
  ]),
  createFanOut(
    { get: COMMUNITYHUB_GET, loaded: COMMUNITYHUB_OK, failed: COMMUNITYHUB_FAIL },
    () => [getChallenges(), popularUsers(), getMeetups()],
  ),

  // Of one record
  createFanOut({ get: BLOG_PAGE_GET, loaded: BLOG_PAGE_LOAD, failed: BLOG_PAGE_FAIL }, ({ id }) => [
    { type: BLOG_INFO_GET, id },
  ]),
  createFanOut(
    { get: CHALLENGE_PAGE_GET, loaded: CHALLENGE_PAGE_LOAD, failed: CHALLENGE_PAGE_FAIL },
    ({ id }) => [
      { type: CHALLENGE_INFO_GET, id },
      // There may be new submissions, also by the user.
      { ...getChallengeMedia(id), refetch: true },
      { type: CHALLENGE_WINNER_GET, id },
      { type: CHALLENGE_PHOTOGRAPHERS_GET, id },
      { type: CHALLENGE_PRIZES_GET, id },
    ],
  ),
  createFanOut(
    { get: COLLECTION_PAGE_GET, loaded: COLLECTION_PAGE_LOAD, failed: COLLECTION_PAGE_FAIL },
    ({ params: { id } }) => [{ type: COLLECTION_INFO_GET, id }, getCollectionMedia(id)],
  ),
  createFanOut(
    {
      get: COMMUNITY_POST_GET_MULTI,
      loaded: COMMUNITY_POST_OK_MULTI,
      failed: COMMUNITY_POST_FAIL_MULTI,
    },
    // A new comment may be the reason to come back.
    ({ id }) => [getCommunityPostDetails(id), { ...getPostComments(id), refetch: true }],
  ),
  createFanOut(
    { get: MEETUPEVENTS_PAGE_GET, loaded: MEETUPEVENTS_PAGE_LOAD, failed: MEETUPEVENTS_PAGE_FAIL },
    ({ id }) => [
      { type: MEETUPEVENTS_INFO_GET, id },
      { ...getMeetupUsers(id), refetch: true },
    ],
  ),
  createFanOut(
    { get: USER_GET_WITH_MEDIA, loaded: USER_OK_MULTI, failed: USER_FAIL_MULTI },
    ({ id }) => [getUser(id), getUserMedia(id)],
  ),
  createFanOut(
    { get: USER_GET_WITH_ALL, loaded: USER_OK_MULTI, failed: USER_FAIL_MULTI },
    ({ id }, state) => [
      getUser(id),
      // The tabs show how many of these there are by now.
      { ...getUserMedia(id), refetch: true },
      { ...getUserPosts(id), refetch: true },
      { ...getUserCollections(id), refetch: true },
      getUserPopularMedia(id),
      getUserLeastPopularMedia(id),
      getUserLikes(id),
      getUserFeaturedUploads(id),
      ...getStats(state, id),
      getUserStatsFeatured(id),
    ],
  ),

  // Of the signed-in user
  createFanOut({ get: ME_GET_MULTI, loaded: ME_OK_MULTI, failed: ME_FAIL_MULTI }, (_, state) => {
    const id = getCurrentUserId(state)
    if (!id) return []
    return [
      // Another device may have uploaded and posted since, and each day has a new upload limit.
      { ...getMe(), refresh: true },
      { ...myMedia(), refetch: true },
      { ...getUserPosts(id), refetch: true },
      getUserPopularMedia(id),
      getUserLeastPopularMedia(id),
      { type: MY_COLLECTIONS_GET_ALL },
      ...getStats(state, id),
      getUserStatsFeatured(id),
      myFollowers(id),
      myCommunities(),
    ]
  }),
  createFanOut(
    {
      get: MY_COLLECTIONS_GET_ALL,
      loaded: MY_COLLECTIONS_LOAD_ALL,
      failed: MY_COLLECTIONS_FAIL_ALL,
    },
    () => [getMyCollections(), getMeDownloads(), getMeLikes(), getMeFeaturedUploads()],
  ),
  createFanOut(
    {
      get: MY_COLLECTIONS_REFRESH_ALL,
      loaded: MY_COLLECTIONS_LOAD_ALL,
      failed: MY_COLLECTIONS_FAIL_ALL,
    },
    () => [
      refreshMyCollections(),
      refreshMeDownloads(),
      refreshMeLikes(),
      refreshMeFeaturedUploads(),
    ],
  ),
  createFanOut(
    {
      get: ME_NOTIFICATIONS_GET_MULTI,
      loaded: ME_NOTIFICATIONS_OK_MULTI,
      failed: ME_NOTIFICATIONS_FAIL_MULTI,
    },
    // Whoever looks again wants to see what is new.
    () => [
      { ...getNotifications(), refetch: true },
      { ...getNotificationsCommunity(), refetch: true },
    ],
  ),
  createFanOut(
    {
      get: MONTHLYSTATS_GET_MULTI,
      loaded: MONTHLYSTATS_OK_MULTI,
      failed: MONTHLYSTATS_FAIL_MULTI,
    },
    (_, state) => {
      const id = getCurrentUserId(state)
      if (!id) return [myMedia()]
      return [
        myMedia(),
        getMonthlyStatsDataAllTime(id),
        getMonthlyStatsDataRecent(id),
        getMonthlyStatsLeaderboard(id),
        getMonthlyStatsTopMedia(id),
        myFollowers(id),
        getUserPopularMedia(id),
      ]
    },
  ),
  createFanOut(
    {
      get: MY_MILESTONE_GET_MULTI,
      loaded: MY_MILESTONE_OK_MULTI,
      failed: MY_MILESTONE_FAIL_MULTI,
    },
    (_, state) => getOwnMedia(state),
  ),
  createFanOut(
    {
      get: YEARINREVIEW_GET_MULTI,
      loaded: YEARINREVIEW_OK_MULTI,
      failed: YEARINREVIEW_FAIL_MULTI,
    },
    (_, state) => {
      const id = getCurrentUserId(state)
      const ofUser = id ? [getYearInReviewStatsData(id), getUserStatsTopics(id)] : []
      return [
        ...getOwnMedia(state),
        ...ofUser,
        ...yearInPictures.map((id) => getCollectionMedia(id)),
      ]
    },
  ),
]

const fanOutsStream: Stream = (...app) => {
  for (const fanOut of fanOuts) fanOut(...app)
}

export default fanOutsStream
