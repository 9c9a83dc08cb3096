import {
  MEDIA_REACTIONS_EMOTIONAL_LOAD,
  MEDIA_REACTIONS_STYLISTIC_LOAD,
  MEDIA_REACTIONS_TECHNICAL_LOAD,
} from '../../core/actions'
import type { Id, Reaction } from '../../core/api'
import type { AppState } from '..'
import { type Entities, expireIn, find, noEntities, store } from '../entities'
import { slice } from '../slice'

/** Who reacted to a medium, how and when. */
export type ReactionRecord = {
  readonly id: Id
  readonly attributes: Readonly<Omit<Reaction['attributes'], 'user'>> & {
    readonly user_id: Id | null
  }
}

export type ReactionDetails = Entities<ReactionRecord>

const toRecord = ({ id, attributes: { user, ...attributes } }: Reaction): ReactionRecord => ({
  id,
  attributes: { ...attributes, user_id: user?.id ?? null },
})

const addPage = (
  reactions: ReactionDetails,
  { payload }: { payload: { data: readonly Reaction[] } },
) => expireIn(store(reactions, payload.data, toRecord), 1)

export const reactionDetails = slice<ReactionDetails>(noEntities, {
  [MEDIA_REACTIONS_EMOTIONAL_LOAD]: addPage,
  [MEDIA_REACTIONS_STYLISTIC_LOAD]: addPage,
  [MEDIA_REACTIONS_TECHNICAL_LOAD]: addPage,
})

export const getReactionById = (state: AppState, id: Id) => find(state.reactionDetails, id)
