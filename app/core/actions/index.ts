import type { AlertActions } from './alerts'
import type { AuthActions } from './auth'
import type { BlogActions } from './blog'
import type { ChallengeActions } from './challenges'
import type { CollectionActions } from './collections'
import type { CommentActions } from './comments'
import type { CommunityActions } from './communities'
import type { ErrorActions } from './errors'
import type { HomeActions } from './home'
import type { ListActions } from './lists'
import type { MeActions } from './me'
import type { MediaActions } from './media'
import type { MeetupActions } from './meetups'
import type { MonthlyStatsActions } from './monthlyStats'
import type { MyMediaActions } from './myMedia'
import type { NavigationActions } from './navigation'
import type { NetworkActions } from './network'
import type { NotificationActions } from './notifications'
import type { PopularActions } from './popular'
import type { PostActions } from './posts'
import type { ReactionActions } from './reactions'
import type { SearchActions } from './search'
import type { SettingsActions } from './settings'
import type { StoreActions } from './store'
import type { TagsActions } from './tags'
import type { ToggleActions } from './toggles'
import type { UploadActions } from './uploads'
import type { UserStatsActions } from './userStats'
import type { UserActions } from './users'
import type { WindowActions } from './window'
import type { YearInReviewActions } from './yearInReview'

export * from './alerts'
export * from './auth'
export * from './blog'
export * from './challenges'
export * from './collections'
export * from './comments'
export * from './communities'
export * from './errors'
export * from './home'
export * from './lists'
export * from './me'
export * from './media'
export * from './meetups'
export * from './monthlyStats'
export * from './myMedia'
export * from './navigation'
export * from './network'
export * from './notifications'
export * from './popular'
export * from './posts'
export * from './reactions'
export * from './search'
export * from './settings'
export * from './shapes'
export * from './store'
export * from './tags'
export * from './toggles'
export * from './uploads'
export * from './userStats'
export * from './users'
export * from './window'
export * from './yearInReview'

/** Every action of the app: its type, and what it carries. */
export interface Vocabulary
  extends AlertActions,
    AuthActions,
    BlogActions,
    ChallengeActions,
    CollectionActions,
    CommentActions,
    CommunityActions,
    ErrorActions,
    HomeActions,
    ListActions,
    MeActions,
    MediaActions,
    MeetupActions,
    MonthlyStatsActions,
    MyMediaActions,
    NavigationActions,
    NetworkActions,
    NotificationActions,
    PopularActions,
    PostActions,
    ReactionActions,
    SearchActions,
    SettingsActions,
    StoreActions,
    TagsActions,
    ToggleActions,
    UploadActions,
    UserActions,
    UserStatsActions,
    WindowActions,
    YearInReviewActions {}

export type ActionType = keyof Vocabulary

type Actions = { readonly [T in ActionType]: { readonly type: T } & Readonly<Vocabulary[T]> }
/** The action of a type; without one, any action. */
export type Action<T extends ActionType = ActionType> = Actions[T]

/**
 * For code that makes actions from a table, which guarantees their fields. A type assertion there would have the
 * compiler compare the object with every action, which takes minutes.
 */
export const toAction = (type: ActionType, fields: object) => ({ ...fields, type }) as Action

/** The types whose actions have at least these fields. */
export type TypeWith<Fields> = {
  [K in ActionType]: Vocabulary[K] extends Fields ? K : never
}[ActionType]
