import {
  CHALLENGE_INFO_LOAD,
  CHALLENGE_PHOTOGRAPHERS_LOAD,
  CHALLENGE_PRIZES_LOAD,
  CHALLENGE_WINNER_FAIL,
  CHALLENGE_WINNER_LOAD,
  CHALLENGES_LOAD,
  REHYDRATE,
} from '../../core/actions'
import type { Challenge, Id, Prize } from '../../core/api'
import type { AppState } from '..'
import { type Entities, expireIn, find, noEntities, restore, store } from '../entities'
import { slice } from '../slice'

/** A challenge; any part of it may come first. */
export type ChallengeRecord = Readonly<Partial<Challenge['attributes']>> & {
  /** Missing until it is known whether there are any. */
  readonly winners?: readonly Id[]
  readonly photographers?: readonly Id[]
  /** Missing until loaded. */
  readonly prizes?: readonly Prize[]
}
export type ChallengeDetails = Entities<ChallengeRecord>

const overlay = ({ attributes }: Challenge, held?: ChallengeRecord) => ({ ...held, ...attributes })

const lay = (challenges: ChallengeDetails, id: Id, fields: ChallengeRecord) =>
  store(challenges, [{ id }], (_, held) => ({ ...held, ...fields }))

const idOf = ({ id }: { id: Id }) => id

export const challengeDetails = slice<ChallengeDetails>(noEntities, {
  [CHALLENGES_LOAD]: (state, { payload }) => expireIn(store(state, payload.data, overlay), 12),
  [CHALLENGE_INFO_LOAD]: (state, { payload }) => store(state, [payload.data], overlay),
  [CHALLENGE_WINNER_LOAD]: (state, { id, payload }) =>
    lay(state, id, { winners: payload.data.map(idOf) }),
  [CHALLENGE_WINNER_FAIL]: (state, { id }) =>
    lay(state, id, { winners: find(state, id)?.winners ?? [] }),
  [CHALLENGE_PHOTOGRAPHERS_LOAD]: (state, { id, payload }) =>
    lay(state, id, { photographers: payload.data.map(idOf) }),
  [CHALLENGE_PRIZES_LOAD]: (state, { id, payload }) => lay(state, id, { prizes: payload.data }),
  [REHYDRATE]: (state, { payload }) => restore(state, payload.challengeDetails),
})

export const getChallengeById = (state: AppState, id: Id) => find(state.challengeDetails, id)
