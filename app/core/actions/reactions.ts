/*
 * Declares the actions that load three separate lists of reactions to a medium, and the creators
 * that request them. Each kind has a type for the request, the failure and the result, and all
 * three carry the medium's id in `meta`. The creators come from one factory on top of
 * `keyedListGetter`, so they differ only in the type they send.
 */
import type { Id, Reaction } from '../api'
import { fromScratch, keyedListGetter } from './requests'
import type { KeyedListFailure, KeyedListRequest, KeyedListResult } from './shapes'

export const MEDIA_REACTIONS_EMOTIONAL_GET = '@@reactions/emotional/get'
export const MEDIA_REACTIONS_EMOTIONAL_FAIL = '@@reactions/emotional/fail'
export const MEDIA_REACTIONS_EMOTIONAL_LOAD = '@@reactions/emotional/load'
export const MEDIA_REACTIONS_TECHNICAL_GET = '@@reactions/technical/get'
export const MEDIA_REACTIONS_TECHNICAL_FAIL = '@@reactions/technical/fail'
export const MEDIA_REACTIONS_TECHNICAL_LOAD = '@@reactions/technical/load'
export const MEDIA_REACTIONS_STYLISTIC_GET = '@@reactions/stylistic/get'
export const MEDIA_REACTIONS_STYLISTIC_FAIL = '@@reactions/stylistic/fail'
export const MEDIA_REACTIONS_STYLISTIC_LOAD = '@@reactions/stylistic/load'

/** Who reacted to the medium `meta.id`. */
export interface ReactionActions {
  [MEDIA_REACTIONS_EMOTIONAL_GET]: KeyedListRequest
  [MEDIA_REACTIONS_EMOTIONAL_FAIL]: KeyedListFailure
  [MEDIA_REACTIONS_EMOTIONAL_LOAD]: KeyedListResult<Reaction>
  [MEDIA_REACTIONS_TECHNICAL_GET]: KeyedListRequest
  [MEDIA_REACTIONS_TECHNICAL_FAIL]: KeyedListFailure
  [MEDIA_REACTIONS_TECHNICAL_LOAD]: KeyedListResult<Reaction>
  [MEDIA_REACTIONS_STYLISTIC_GET]: KeyedListRequest
  [MEDIA_REACTIONS_STYLISTIC_FAIL]: KeyedListFailure
  [MEDIA_REACTIONS_STYLISTIC_LOAD]: KeyedListResult<Reaction>
}

/** Reactions change often, so a request without a `page` drops the held list. */
const getter = <T extends string>(type: T) => {
  // `get` leaves out a missing page and `fromScratch()` then supplies page 1; spreading `false`
  // adds nothing. Page 2 gives just `page: 2`, while no page, or 0, gives `page: 1`, `refreshData`
  // and a `requestTime` taken at that call.
  const get = keyedListGetter(type)
  return (id: Id, page?: number) => ({ ...get(id, page), ...(!page && fromScratch()) })
}

export const getReactionsEmotional = getter(MEDIA_REACTIONS_EMOTIONAL_GET)
export const getReactionsTechnical = getter(MEDIA_REACTIONS_TECHNICAL_GET)
export const getReactionsStylistic = getter(MEDIA_REACTIONS_STYLISTIC_GET)
