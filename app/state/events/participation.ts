import { omit } from 'es-toolkit'
import {
  CHALLENGE_INTEREST,
  MEETUPEVENTS_INFO_LOAD,
  MEETUPEVENTS_INTEREST,
  MEETUPEVENTS_INVITE,
  MEETUPEVENTS_JOIN,
  TOGGLE_CLOSE,
} from '../../core/actions'
import type { Id } from '../../core/api'
import type { AppState } from '..'
import type { Handlers } from '../slice'
import type { Me } from '../users/me'

/** The challenge and the meetup that the user is about to take part in. The slice `me` holds them. */
export type Participation = {
  readonly challengeInterest?: Id
  readonly meetupInterest?: Id
  /**
   * The meetup was loaded again after the sign-in (`core/navigation/navigationStream`): the answer that a visitor gets
   * doesn't tell whether they have joined.
   */
  readonly isMeetupKnown?: boolean
}

const forgetMeetup = (state: Me, { id }: { id: Id }) =>
  state.meetupInterest === id ? omit(state, ['meetupInterest']) : state

export const participation: Handlers<Me> = {
  [CHALLENGE_INTEREST]: (state, { id }) => ({ ...state, challengeInterest: id }),
  // The interest is only for uploads that begin with this prompt, so it ends when the prompt closes.
  [TOGGLE_CLOSE]: (state, { id }) => {
    if (id !== 'upload' || state.challengeInterest === undefined) return state
    return omit(state, ['challengeInterest'])
  },

  [MEETUPEVENTS_INTEREST]: (state, { id }) => ({
    ...state,
    meetupInterest: id,
    isMeetupKnown: false,
  }),
  [MEETUPEVENTS_INFO_LOAD]: (state, { payload }) =>
    state.id && state.meetupInterest === payload.data.id
      ? { ...state, isMeetupKnown: true }
      : state,
  [MEETUPEVENTS_INVITE]: forgetMeetup,
  // Who leaves it later isn't asked to join once more.
  [MEETUPEVENTS_JOIN]: forgetMeetup,
}

export const getChallengeInterest = (state: AppState) => state.me.challengeInterest
/** Whether a member wanted to join the meetup before signing in, and hasn't since. */
export const isMeetupAwaited = (state: AppState, id: Id) =>
  state.me.meetupInterest === id && state.me.isMeetupKnown === true
