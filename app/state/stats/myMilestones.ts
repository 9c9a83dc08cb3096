import { type MilestoneType, MY_MILESTONE_SET, REHYDRATE } from '../../core/actions'
import type { Time } from '../../core/api'
import type { AppState } from '..'
import { getExpireKey } from '../expiry'
import { slice } from '../slice'

export type MilestoneRecord = {
  readonly value: number
  readonly added_date: Time
  /** The celebration is offered again until then. */
  readonly expiry_date: Time
}

/** The milestone that was celebrated last; a new one takes its place. */
export type MyMilestones = { readonly [T in MilestoneType]?: MilestoneRecord }

export const myMilestones = slice<MyMilestones>(
  {},
  {
    [MY_MILESTONE_SET]: (state, { meta: { milestoneType, value } }) => {
      if (!milestoneType || value === undefined) return state
      const added_date = new Date().toISOString()
      return { [milestoneType]: { value, added_date, expiry_date: getExpireKey(7, 'days') } }
    },
    [REHYDRATE]: (state, { payload }) => payload.myMilestones ?? state,
  },
)

export const getMilestone = (state: AppState, type: MilestoneType) => state.myMilestones[type]
