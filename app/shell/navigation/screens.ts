import type { ScreenName } from '../../core/navigation/routes'
import { eagerScreen, lazyScreen, type ScreenCode } from '../../core/navigation/screen'
import { mediaCode } from '../../media/page/mediaCode'
import HomeScreen from '../../search/HomeScreen'
import SplashScreen from '../start/SplashScreen'

/** What each route shows. Home ships with the app; the code of other screens comes when they open. */
export const screens: Readonly<Record<ScreenName, ScreenCode>> = {
  Splash: eagerScreen(SplashScreen),
  Home: eagerScreen(HomeScreen),
  CommunityHub: lazyScreen(() => import('../../community/hub/CommunityHubScreen')),
  Upload: lazyScreen(() => import('../../uploads/UploadScreen')),
  Explore: lazyScreen(() => import('../../search/ExploreScreen')),
  Me: lazyScreen(() => import('../../profile/ProfileScreen')),
  Signup: lazyScreen(() => import('../../account/SignupScreen')),
  SignupEmail: lazyScreen(() => import('../../account/SignupEmailScreen')),
  Login: lazyScreen(() => import('../../account/LoginScreen')),
  SettingsMain: lazyScreen(() => import('../../account/SettingsScreen')),
  EditMe: lazyScreen(() => import('../../account/ProfileEditScreen')),
  Blog: lazyScreen(() => import('../../events/blog/BlogScreen')),
  Collection: lazyScreen(() => import('../../collections/CollectionScreen')),
  Challenge: lazyScreen(() => import('../../events/challenge/ChallengeScreen')),
  Downloads: lazyScreen(() => import('../../profile/DownloadsScreen')),
  FeaturedUploads: lazyScreen(() => import('../../profile/FeaturedUploadsScreen')),
  Likes: lazyScreen(() => import('../../profile/LikesScreen')),
  Media: mediaCode,
  MeetupEvent: lazyScreen(() => import('../../events/meetup/MeetupEventScreen')),
  MeetupTicketScan: lazyScreen(() => import('../../events/scan/MeetupTicketScanScreen')),
  Notifications: lazyScreen(() => import('../../community/notifications/NotificationsScreen')),
  PostDetail: lazyScreen(() => import('../../community/post/PostDetailScreen')),
  PostEdit: lazyScreen(() => import('../../community/composer/PostEditScreen')),
  User: lazyScreen(() => import('../../profile/UserScreen')),
  UserLikes: lazyScreen(() => import('../../profile/UserLikesScreen')),
  UserFeaturedUploads: lazyScreen(() => import('../../profile/UserFeaturedUploadsScreen')),
  Search: lazyScreen(() => import('../../search/SearchScreen')),
  MonthlyStats: lazyScreen(() => import('../../stats/stories/month/MonthlyStatsScreen')),
  MilestoneCelebration: lazyScreen(() => import('../../stats/stories/milestone/MilestoneScreen')),
  YearInReview: lazyScreen(() => import('../../stats/stories/year/YearInReviewScreen')),
}
