import { lruMemoize } from 'reselect'
import { navigate } from '../../core/actions'
import type { Id } from '../../core/api'
import type { Params, RouteName } from '../../core/navigation/routes'
import type { Dispatch } from '../../core/store'
import type { AppState } from '..'
import { connect } from '../connect'
import { getUserById, type UserRecord } from '../users/users'
import { type ChallengeRecord, getChallengeById } from './challengeDetails'

type Own = { id?: Id }

type Shown = Partial<ChallengeRecord> & {
  /** There is no `id`, and so no challenge to show. */
  empty?: true
  preview_images?: readonly []
  firstPhotographer?: UserRecord
}

const nothing: Shown = { empty: true, preview_images: [] }

function mapState(state: AppState, { id }: Own): Shown {
  if (!id) return nothing
  const challenge = getChallengeById(state, id)
  return { ...challenge, firstPhotographer: getUserById(state, challenge?.photographers?.[0]) }
}

function makeMapDispatch() {
  const getHandlers = lruMemoize((dispatch: Dispatch, id?: Id) => ({
    navigate: (routeName: RouteName, params?: Params) => dispatch(navigate(routeName, params)),
    onPress: () => dispatch(navigate('Challenge', { id })),
  }))
  return (dispatch: Dispatch, { id }: Own) => getHandlers(dispatch, id)
}

/** For everything that shows the challenge `id`: its fields, and the way to its page. */
export const connectChallenge = connect(
  mapState,
  makeMapDispatch,
  (challenge, handlers, own: Own) => ({ ...challenge, ...own, ...handlers }),
)
