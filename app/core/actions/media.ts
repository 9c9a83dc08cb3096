import type { ShareApp } from '../../platform/share.types'
import type {
  CursorPagination,
  Feed,
  Id,
  Medium,
  MediumAttributes,
  MediumDetails,
  MediumStats,
  Page,
  ReactionType,
  Resource,
} from '../api'
import { keyedListGetter, listGetter, recordGetter } from './requests'
import type {
  Callbacks,
  Keyed,
  KeyedListFailure,
  KeyedListRequest,
  KeyedListResult,
  ListFailure,
  ListRequest,
  ListResult,
  Optimistic,
  RecordRequest,
  Retry,
} from './shapes'

export const MEDIA_OK = '@@media/ok'
export const MEDIA_GET = '@@media/get'
export const MEDIA_GET_MULTI = '@@media/get/multi'
export const MEDIA_EDIT = '@@media/edit'
export const MEDIA_FAIL = '@@media/fail'
export const MEDIA_SHARE = '@@media/share'
export const MEDIA_SUBMIT = '@@media/submit'
export const MEDIA_DELETE = '@@media/delete'
export const MEDIA_LOADED = '@@media/loaded'
export const MEDIA_LOADED_MULTI = '@@media/loaded/multi'
export const MEDIA_DOWNLOAD = '@@media/download'
export const MEDIA_UNSUBMIT = '@@media/unsubmit'
export const MEDIA_INTERESTED = '@@media/interested'
export const MEDIA_DATA_LOADED = '@@media/loaded/data'
export const MEDIA_STATS_LOADED = '@@media/loaded/stats'
export const MEDIA_STATS_LOADED_MULTI = '@@media/loaded/stats/multi'
export const MEDIA_LIKE_CHANGE = '@@media/like/change'
export const MEDIA_REACTION_CHANGE = '@@media/reaction/change'
export const MEDIA_EDIT_LOCATION = '@@media/edit/location'
export const MEDIA_BLOCK = '@@media/block'
export const MEDIA_UNBLOCK = '@@media/unblock'
export const CURATED_MEDIA_GET = '@@media/curated/get'
export const CURATED_MEDIA_FAIL = '@@media/curated/fail'
export const CURATED_MEDIA_LOAD = '@@media/curated/load'
export const FOLLOWING_MEDIA_GET = '@@media/following/get'
export const FOLLOWING_MEDIA_FAIL = '@@media/following/fail'
export const FOLLOWING_MEDIA_LOAD = '@@media/following/load'
export const SIMILAR_MEDIA_GET = '@@media/similar/get'
export const SIMILAR_MEDIA_FAIL = '@@media/similar/fail'
export const SIMILAR_MEDIA_LOAD = '@@media/similar/load'

/** Where to share to. Without a target, the system's share sheet opens. */
export type ShareTarget = 'link' | 'wallpaper' | ShareApp

/** Some of the user's own media, with the fields that change. */
type Edit<Attributes> = { medias: readonly (Keyed & Partial<Attributes>)[]; ids: readonly Id[] }

export interface MediaActions {
  [MEDIA_OK]: Keyed
  /** One medium with its author, details and figures. */
  [MEDIA_GET]: RecordRequest
  [MEDIA_GET_MULTI]: { ids: readonly Id[] }
  /** No screen sends it yet. */
  [MEDIA_EDIT]: Edit<MediumAttributes>
  /** `payload` are texts for the user. */
  [MEDIA_FAIL]: { payload: readonly string[]; id?: Id; isGone?: boolean }
  /** `onMissing` downloads the file again when the saved one is gone. */
  [MEDIA_SHARE]: Keyed & { platform?: ShareTarget; onMissing?: () => Promise<void> }
  /** No screen sends it yet. */
  [MEDIA_SUBMIT]: Edit<MediumAttributes>
  [MEDIA_DELETE]: Callbacks & { ids: readonly Id[] }
  [MEDIA_LOADED]: { payload: Medium }
  [MEDIA_LOADED_MULTI]: { payload: Page<Medium> }
  /** `onComplete` is told whether a file was saved. */
  [MEDIA_DOWNLOAD]: Keyed & {
    meta?: {
      url?: string
      width?: number
      height?: number
      saveToFiles?: boolean
      sharing?: boolean
    }
    onComplete?: (saved: boolean) => void
  }
  /** No screen sends it yet. */
  [MEDIA_UNSUBMIT]: Edit<MediumAttributes>
  /** The medium that the next prompt is about. */
  [MEDIA_INTERESTED]: Keyed
  [MEDIA_DATA_LOADED]: { payload: MediumDetails }
  [MEDIA_STATS_LOADED]: { payload: Resource<string, MediumStats> }
  [MEDIA_STATS_LOADED_MULTI]: {
    payload: Resource<string, { stats: Readonly<Record<Id, MediumStats>> }>
  }
  /** Toggles whether the user likes the medium. */
  [MEDIA_LIKE_CHANGE]: Keyed & Optimistic
  [MEDIA_REACTION_CHANGE]: Keyed & Optimistic & { variant: ReactionType }
  /** No screen sends it yet. */
  [MEDIA_EDIT_LOCATION]: Edit<MediumDetails['attributes']>
  /** Hides a medium on this device. */
  [MEDIA_BLOCK]: Keyed
  /** No screen sends it yet. */
  [MEDIA_UNBLOCK]: Keyed
  /** Asks for the page after `cursor`; without one, for the first page. */
  [CURATED_MEDIA_GET]: { meta: Retry; cursor?: CursorPagination['cursor'] }
  [CURATED_MEDIA_FAIL]: ListFailure
  /** `after` is the cursor that was asked for. */
  [CURATED_MEDIA_LOAD]: { payload: Feed<Medium>; meta: { reset?: boolean; after?: string } }
  /** Media by the people whom the user follows. */
  [FOLLOWING_MEDIA_GET]: ListRequest
  [FOLLOWING_MEDIA_FAIL]: ListFailure
  [FOLLOWING_MEDIA_LOAD]: ListResult<Medium>
  [SIMILAR_MEDIA_GET]: KeyedListRequest
  [SIMILAR_MEDIA_FAIL]: KeyedListFailure
  [SIMILAR_MEDIA_LOAD]: KeyedListResult<Medium>
}

export const getSingleMedia = recordGetter(MEDIA_GET)
export const mediaResponse = (payload: Medium) => ({ type: MEDIA_LOADED, payload }) as const
export const mediaDataResponse = (payload: MediumDetails) =>
  ({ type: MEDIA_DATA_LOADED, payload }) as const
export const likeMedium = (id: Id) => ({ type: MEDIA_LIKE_CHANGE, id }) as const
export const reactToMedium = (id: Id, variant: ReactionType) =>
  ({ type: MEDIA_REACTION_CHANGE, id, variant }) as const
export const blockMedium = (id: Id) => ({ type: MEDIA_BLOCK, id }) as const
export const curatedMedia = (cursor?: CursorPagination['cursor']) =>
  ({ type: CURATED_MEDIA_GET, meta: { retry: true }, ...(cursor && { cursor }) }) as const
export const followingMedia = listGetter(FOLLOWING_MEDIA_GET)
export const getSimilarMedia = keyedListGetter(SIMILAR_MEDIA_GET)
