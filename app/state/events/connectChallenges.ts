import { createSelector } from 'reselect'
import { getChallengeMedia, getChallenges } from '../../core/actions'
import type { AppState } from '..'
import { connect } from '../connect'
import { find } from '../entities'
import { mapForScrollLoad, mapPagination } from '../lists/connectList'
import { getItems } from '../lists/listView'

export const connectChallenges = mapForScrollLoad('challenges', getChallenges)
export const { connectList, connectLoad, connectNav } = mapPagination('challenges', getChallenges)

/** What was handed in to the challenge `id`. */
export const connectChallengeMedia = mapForScrollLoad('challengeMedia', getChallengeMedia)

const getAvailable = createSelector(
  (state: AppState) => getItems(state, 'challenges'),
  (state: AppState) => state.challengeDetails,
  (ids, details) => ids.filter((id) => find(details, id)?.submissions_opened_to_user === true),
)

/** The loaded challenges that the user may enter. */
export const connectAvailable = connect((state: AppState) => ({ items: getAvailable(state) }))
