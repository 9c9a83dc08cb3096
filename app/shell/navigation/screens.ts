import type { ScreenName } from '../../core/navigation/routes'
import { atOnce, later, type ScreenCode } from '../../core/navigation/screen'
import { mediaCode } from '../../media/page/mediaCode'
import HomeScreen from '../../search/HomeScreen'
import SplashScreen from '../start/SplashScreen'

/** What each route shows. Home ships with the app; the code of other screens comes when they open. */
export const screens: Readonly<Record<ScreenName, ScreenCode>> = {
  Splash: atOnce(SplashScreen),
  Home: atOnce(HomeScreen),
  CommunityHub: later(() => import('../../community/hub/CommunityHubScreen')),
  Upload: later(() => import('../../uploads/UploadScreen')),
  Explore: later(() => import('../../search/ExploreScreen')),
  Me: later(() => import('../../profile/ProfileScreen')),
  Signup: later(() => import('../../account/SignupScreen')),
  SignupEmail: later(() => import('../../account/SignupEmailScreen')),
  Login: later(() => import('../../account/LoginScreen')),
  SettingsMain: later(() => import('../../account/SettingsScreen')),
  EditMe: later(() => import('../../account/ProfileEditScreen')),
  Blog: later(() => import('../../events/blog/BlogScreen')),
  Collection: later(() => import('../../collections/CollectionScreen')),
  Challenge: later(() => import('../../events/challenge/ChallengeScreen')),
  Downloads: later(() => import('../../profile/DownloadsScreen')),
  FeaturedUploads: later(() => import('../../profile/FeaturedUploadsScreen')),
  Likes: later(() => import('../../profile/LikesScreen')),
  Media: mediaCode,
  MeetupEvent: later(() => import('../../events/meetup/MeetupEventScreen')),
  MeetupTicketScan: later(() => import('../../events/scan/MeetupTicketScanScreen')),
  Notifications: later(() => import('../../community/notifications/NotificationsScreen')),
  PostDetail: later(() => import('../../community/post/PostDetailScreen')),
  PostEdit: later(() => import('../../community/composer/PostEditScreen')),
  User: later(() => import('../../profile/UserScreen')),
  UserLikes: later(() => import('../../profile/UserLikesScreen')),
  UserFeaturedUploads: later(() => import('../../profile/UserFeaturedUploadsScreen')),
  Search: later(() => import('../../search/SearchScreen')),
  MonthlyStats: later(() => import('../../stats/stories/month/MonthlyStatsScreen')),
  MilestoneCelebration: later(() => import('../../stats/stories/milestone/MilestoneScreen')),
  YearInReview: later(() => import('../../stats/stories/year/YearInReviewScreen')),
}
