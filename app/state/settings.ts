import { omitBy } from 'es-toolkit'
import {
  AUTH_OUT,
  COMMUNITY_POST_DETAIL_GET,
  COMMUNITY_POSTS_CREATE_FAIL,
  COMMUNITY_POSTS_CREATE_LOAD,
  COMMUNITY_POSTS_CREATE_SUBMIT,
  COMMUNITY_POSTS_EDIT_FAIL,
  COMMUNITY_POSTS_EDIT_LOAD,
  COMMUNITY_POSTS_EDIT_SUBMIT,
  FLUSH,
  MY_COMMUNITIES_LOAD,
  REHYDRATE,
  SETTINGS_CHANGE,
  SETTINGS_READY,
  type Settings,
} from '../core/actions'
import { isLocaleSetting } from '../core/texts/localeSetting'
import type { AppState } from '.'
import { hasFeed } from './community/communityDetails'
import { overlay } from './records'
import { slice } from './slice'

/** What is set on this device; a field is missing until it is set. */
export type SettingsState = Readonly<Partial<Settings>> & {
  /** The saved state and the remote configuration have loaded. */
  readonly settingsReady?: boolean
  /** A community post is on its way to the service. */
  readonly isSubmittingPost?: boolean
  /** The app has taken the first community, since nobody had chosen one. */
  readonly isDefaultCommunity?: boolean
}

const submitting = (isSubmittingPost: boolean) => (state: SettingsState) =>
  overlay(state, { isSubmittingPost })
/** The result of a post that is being sent no longer arrives after this. */
const leaveCommunity = (state: SettingsState) =>
  overlay(state, { myCommunityId: null, isSubmittingPost: false })

export const settings = slice<SettingsState>(
  {},
  {
    [SETTINGS_CHANGE]: (state, { field, value }) =>
      overlay(state, {
        [field]: value,
        ...(field === 'myCommunityId' && { isDefaultCommunity: false }),
      }),
    [SETTINGS_READY]: (state, { value }) => overlay(state, { settingsReady: value }),
    [REHYDRATE]: (state, { payload: { settings } }) => ({
      ...state,
      ...settings,
      locale: isLocaleSetting(settings?.locale) ? settings.locale : state.locale,
      myCommunityId: settings?.myCommunityId ?? state.myCommunityId,
      // A post that was under way when the app ended will never report back.
      isSubmittingPost: state.isSubmittingPost,
    }),
    [COMMUNITY_POSTS_CREATE_SUBMIT]: submitting(true),
    [COMMUNITY_POSTS_CREATE_LOAD]: submitting(false),
    [COMMUNITY_POSTS_CREATE_FAIL]: submitting(false),
    [COMMUNITY_POSTS_EDIT_SUBMIT]: submitting(true),
    [COMMUNITY_POSTS_EDIT_LOAD]: submitting(false),
    [COMMUNITY_POSTS_EDIT_FAIL]: submitting(false),
    [COMMUNITY_POST_DETAIL_GET]: submitting(false),
    [MY_COMMUNITIES_LOAD]: (state, { payload }) => {
      const open = payload.data.filter(hasFeed)
      const [first] = open
      return first && !open.some(({ id }) => id === state.myCommunityId)
        ? { ...state, myCommunityId: first.id, isDefaultCommunity: true }
        : state
    },
    [AUTH_OUT]: leaveCommunity,
    [FLUSH]: leaveCommunity,
  },
)

/** The settings without those that the app has set by itself, which must not override what people had chosen. */
export const getChosen = (settings: SettingsState): SettingsState =>
  omitBy(
    settings,
    (_, field) =>
      (field === 'locale' && !settings.locale?.manuallySelected) ||
      (field === 'myCommunityId' && settings.isDefaultCommunity === true),
  )

export const getSetting = <K extends keyof SettingsState>(state: AppState, field: K) =>
  state.settings[field]
