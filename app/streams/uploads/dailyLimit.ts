import {
  ME_LOADED,
  navigate,
  openToggle,
  refreshMe,
  UPLOAD_EDIT_OPEN,
  UPLOAD_LIMIT_CHECK,
} from '../../core/actions'
import type { CurrentUser } from '../../core/api'
import { one } from '../../core/requests/bodies'
import { Failure } from '../../core/requests/failure'
import { watchPerson } from '../../core/requests/session'
import { ofType, type Stream } from '../../core/stream'
import { getDailyUploadLimits } from '../../state/users/me'
import { API } from '../users/me'

/** When no uploads seem to be left today, this asks the service again: the held number may be yesterday's. */
const dailyLimitStream: Stream = (actionStream, store, request) => {
  const { dispatch, getState } = store
  const isUsedUp = () => getDailyUploadLimits(getState()).remaining === 0

  async function onCheck() {
    const { nav } = getState()
    const isSamePerson = watchPerson(store)
    const answer = await request.json(API, { read: one<CurrentUser> })
    if (!isSamePerson()) return
    if (!(answer instanceof Failure)) dispatch({ type: ME_LOADED, payload: answer.data })
    // The user has gone elsewhere meanwhile.
    if (getState().nav !== nav) return
    // The profile shows a notice about the limit.
    dispatch(isUsedUp() ? navigate('Me', { tab: 'media' }) : openToggle('upload'))
  }

  actionStream.pipe(ofType(UPLOAD_LIMIT_CHECK)).subscribe(onCheck)
  // The form allows no more uploads than are left, so it needs the latest number.
  actionStream.pipe(ofType(UPLOAD_EDIT_OPEN)).subscribe(() => {
    if (isUsedUp()) dispatch(refreshMe())
  })
}

export default dailyLimitStream
