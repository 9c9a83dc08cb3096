/** The navigators of the app, from the root down. A route that is itself a navigator is named here again. */
export const navigators = {
  Root: { kind: 'switch', initial: 'Splash', routes: ['Splash', 'App'] },
  App: {
    kind: 'stack',
    initial: 'Main',
    routes: [
      'Main',
      'Blog',
      'Collection',
      'Challenge',
      'Downloads',
      'FeaturedUploads',
      'Likes',
      'Media',
      'MeetupEvent',
      'MeetupTicketScan',
      'Notifications',
      'PostDetail',
      'PostEdit',
      'User',
      'UserLikes',
      'UserFeaturedUploads',
      'Search',
      'MonthlyStats',
      'MilestoneCelebration',
      'YearInReview',
    ],
  },
  Main: {
    kind: 'tabs',
    initial: 'Home',
    routes: ['Home', 'CommunityHub', 'Upload', 'Explore', 'Profile'],
  },
  Profile: { kind: 'stack', initial: 'Me', routes: ['Me', 'Auth', 'Settings'] },
  Auth: { kind: 'stack', initial: 'Signup', routes: ['Signup', 'SignupEmail', 'Login'] },
  Settings: { kind: 'stack', initial: 'SettingsMain', routes: ['SettingsMain', 'EditMe'] },
} as const

export type NavigatorName = keyof typeof navigators
export type RouteName = (typeof navigators)[NavigatorName]['routes'][number]
/** A route that shows a screen. */
export type ScreenName = Exclude<RouteName, NavigatorName>
export type TabName = (typeof navigators)['Main']['routes'][number]
export type StackName = {
  [K in NavigatorName]: (typeof navigators)[K]['kind'] extends 'stack' ? K : never
}[NavigatorName]

export type Params = Readonly<Record<string, unknown>>

/** The addresses of routes in a browser, with the param that each carries. */
export const paths: ReadonlyMap<RouteName, string> = new Map([
  ['Home', '/'],
  ['Blog', '/blogs/:id'],
  ['Collection', '/collections/:id'],
  ['Challenge', '/challenges/:id'],
  ['Media', '/media/:id'],
  ['MeetupEvent', '/events/:id'],
  ['PostDetail', '/post/:id'],
  ['Notifications', '/notifications'],
  ['User', '/u/:id'],
  ['Search', '/search/:terms'],
  ['Explore', '/discover'],
  ['CommunityHub', '/community'],
  ['Me', '/me'],
  ['Signup', '/signup'],
  ['SignupEmail', '/signup/email'],
  ['Login', '/login'],
  ['SettingsMain', '/settings'],
])

/** Only for people who are signed in. */
export const protectedRoutes: ReadonlySet<string> = new Set<RouteName>([
  'Me',
  'Notifications',
  'PostEdit',
  'Profile',
])

/** While one of these shows, only a redirect leads to a protected route. */
export const authScreens: ReadonlySet<string> = new Set<RouteName>([
  'Signup',
  'SignupEmail',
  'Login',
])

/** The screens of these stacks slide in from below, and can't be swiped away. */
export const modalStacks: ReadonlySet<string> = new Set<RouteName>(['Profile', 'Auth'])
