import { mapValues, omit, without } from 'es-toolkit'
import {
  type Action,
  AUTH_OUT,
  CHALLENGE_MEDIA_LOAD,
  CHALLENGE_WINNER_LOAD,
  COLLECTION_MEDIA_ADD,
  COLLECTION_MEDIA_LOAD,
  COLLECTION_MEDIA_REMOVE,
  CURATED_MEDIA_LOAD,
  FOLLOWING_MEDIA_LOAD,
  ME_DOWNLOADS_LOAD,
  ME_FEATUREDUPLOADS_LOAD,
  ME_LIKES_LOAD,
  MEDIA_EDIT,
  MEDIA_LIKE_CHANGE,
  MEDIA_LOADED,
  MEDIA_LOADED_MULTI,
  MEDIA_REACTION_CHANGE,
  MEDIA_REACTIONS_EMOTIONAL_LOAD,
  MEDIA_REACTIONS_STYLISTIC_LOAD,
  MEDIA_REACTIONS_TECHNICAL_LOAD,
  MEDIA_SUBMIT,
  MONTHLYSTATS_TOPMEDIA_LOAD,
  MY_MEDIA_APPROVED_LOADED,
  MY_MEDIA_LOADED,
  MY_MEDIA_STATS_LOADED,
  type Placeholder,
  POPULAR_MEDIA_LOAD,
  POST_COMMENT_REPLIES_LOAD,
  POST_COMMENTS_LOAD,
  REHYDRATE,
  SEARCH_LOADED,
  SEARCH_VIDEO_LOADED,
  SIMILAR_MEDIA_LOAD,
  UPLOAD_READY,
  USER_CHALLENGES_LOAD,
  USER_FEATUREDUPLOADS_LOAD,
  USER_LEASTPOPULAR_MEDIA_LOAD,
  USER_LIKES_LOAD,
  USER_MEDIA_LOAD,
  USER_POPULAR_MEDIA_LOAD,
} from '../../core/actions'
import type { Comment, Id, Medium, Page, Post, ReactionType } from '../../core/api'
import type { AppState } from '..'
import { getAttachedMedia } from '../community/commentDetails'
import { fromPosts } from '../community/fromPosts'
import { getPostMedia } from '../community/postDetails'
import {
  change,
  changeAll,
  type Entities,
  expireIn,
  find,
  noEntities,
  restore,
  store,
} from '../entities'
import { choose } from '../newerChoices'
import { slice } from '../slice'
import { type MediaRecord, type ReactionCount, toMediaRecord } from './mediaRecord'

/** Every photo and video, once. Lists hold their ids. */
export type Media = Entities<MediaRecord>

const add = (media: Media, loaded: readonly Medium[]) =>
  expireIn(store(media, loaded, toMediaRecord), 12)

const addPage = (media: Media, { payload }: { payload: { data: readonly Medium[] } }) =>
  add(media, payload.data)

const addFromPosts = (media: Media, posts: readonly Post[]) =>
  add(media, [
    ...posts.flatMap(getPostMedia),
    ...posts.flatMap(({ attributes: { highlighted_comment } }) =>
      highlighted_comment ? getAttachedMedia(highlighted_comment) : [],
    ),
  ])

const addFromComments = (media: Media, { payload }: { payload: { data: readonly Comment[] } }) =>
  add(media, payload.data.flatMap(getAttachedMedia))

const addOne = (media: Media, { payload }: { payload: Medium | Placeholder }) =>
  store(media, [payload], toMediaRecord)

const edit = (media: Media, { medias }: Action<typeof MEDIA_EDIT | typeof MEDIA_SUBMIT>) =>
  medias.reduce(
    (all, { id, ...edited }) =>
      change(all, id, (medium) => ({
        ...medium,
        ...omit(edited, ['user', 'image', 'video', 'main_color']),
        tags: edited.tags ?? medium.tags,
      })),
    media,
  )

type ReactionChange = (held: ReactionCount) => ReactionCount

const changeReaction =
  (variant: ReactionType, toReaction: ReactionChange) =>
  (medium: MediaRecord): MediaRecord => {
    const held = medium.reactions?.[variant] ?? { reacted: false, count: 0 }
    return { ...medium, reactions: { ...medium.reactions, [variant]: toReaction(held) } }
  }

/** The undo of a refused reaction is the same flip, and it may be reduced before the reaction itself. */
const flip: ReactionChange = ({ reacted, count }) => ({
  reacted: !reacted,
  count: reacted ? Math.max(0, count - 1) : count + 1,
})

const countReactions =
  (variant: ReactionType) =>
  (media: Media, { payload, meta }: { payload: Page<unknown>; meta: { id: Id } }) =>
    change(
      media,
      meta.id,
      changeReaction(variant, ({ reacted }) => ({
        reacted,
        count: payload.pagination?.total_results ?? 0,
      })),
    )

const changeCollections = (media: Media, id: Id, toIds: (held: readonly Id[]) => Id[]) =>
  choose(media, id, (medium) => ({
    ...medium,
    collection_ids: toIds(medium.collection_ids ?? []),
  }))

/** The next person must not see what this one likes and may do, nor uploads that wait for their review. */
function forgetViewer({ reactions, meta, ...medium }: MediaRecord): MediaRecord | undefined {
  if (medium.pending && medium.status !== 'uploading') return
  return {
    ...medium,
    liked: false,
    collection_ids: [],
    reactions: reactions && mapValues(reactions, (held) => held && { ...held, reacted: false }),
    meta: meta.policy ? { policy: { ...meta.policy, delete: false } } : {},
  }
}

export const media = slice<Media>(noEntities, {
  [CHALLENGE_MEDIA_LOAD]: addPage,
  [CHALLENGE_WINNER_LOAD]: addPage,
  [COLLECTION_MEDIA_LOAD]: addPage,
  [CURATED_MEDIA_LOAD]: addPage,
  [FOLLOWING_MEDIA_LOAD]: addPage,
  [ME_DOWNLOADS_LOAD]: addPage,
  [ME_FEATUREDUPLOADS_LOAD]: addPage,
  [ME_LIKES_LOAD]: addPage,
  [MEDIA_LOADED_MULTI]: addPage,
  [MONTHLYSTATS_TOPMEDIA_LOAD]: addPage,
  [MY_MEDIA_APPROVED_LOADED]: addPage,
  [MY_MEDIA_LOADED]: addPage,
  [MY_MEDIA_STATS_LOADED]: addPage,
  [POPULAR_MEDIA_LOAD]: addPage,
  [SEARCH_LOADED]: addPage,
  [SEARCH_VIDEO_LOADED]: addPage,
  [SIMILAR_MEDIA_LOAD]: addPage,
  [USER_CHALLENGES_LOAD]: addPage,
  [USER_FEATUREDUPLOADS_LOAD]: addPage,
  [USER_LEASTPOPULAR_MEDIA_LOAD]: addPage,
  [USER_LIKES_LOAD]: addPage,
  [USER_MEDIA_LOAD]: addPage,
  [USER_POPULAR_MEDIA_LOAD]: addPage,

  ...fromPosts(addFromPosts),
  [POST_COMMENTS_LOAD]: addFromComments,
  [POST_COMMENT_REPLIES_LOAD]: addFromComments,

  [MEDIA_LOADED]: addOne,
  [UPLOAD_READY]: addOne,
  [MEDIA_EDIT]: edit,
  [MEDIA_SUBMIT]: edit,

  [MEDIA_LIKE_CHANGE]: (media, { id }) =>
    choose(media, id, (medium) => ({ ...medium, liked: !medium.liked })),
  [MEDIA_REACTION_CHANGE]: (media, { id, variant }) =>
    choose(media, id, changeReaction(variant, flip)),
  [MEDIA_REACTIONS_EMOTIONAL_LOAD]: countReactions('emotional'),
  [MEDIA_REACTIONS_STYLISTIC_LOAD]: countReactions('stylistic'),
  [MEDIA_REACTIONS_TECHNICAL_LOAD]: countReactions('technical'),
  [COLLECTION_MEDIA_ADD]: (media, { id, meta }) =>
    changeCollections(media, id, (held) => [...held, meta.id]),
  [COLLECTION_MEDIA_REMOVE]: (media, { id, meta }) =>
    changeCollections(media, id, (held) => without(held, meta.id)),

  [AUTH_OUT]: (media) => changeAll(media, forgetViewer),
  [REHYDRATE]: (state, { payload }) => restore(state, payload.media),
})

export const getMediaById = (state: AppState, id: Id | null | undefined) => find(state.media, id)
