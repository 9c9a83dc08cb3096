import { useCallback } from 'react'
import { useStore } from 'react-redux'
import {
  type Action,
  closeToggle,
  navigate,
  openToggle,
  promptSignUp,
  UPLOAD_LIMIT_CHECK,
} from '../core/actions'
import { logToSnowplow } from '../core/analytics/track'
import type { AppState } from '../state'
import { isToggleOpen } from '../state/toggles'
import { isUploading } from '../state/uploads/uploads'
import { isSignedIn } from '../state/users/auth'
import { canUpload, getDailyUploadLimits, hasProfile } from '../state/users/me'

/** Returns the handler of "Upload": opens the prompt or the pending uploads, or leads to what is missing. */
export function useUploadChoice() {
  const { dispatch, getState } = useStore<AppState, Action>()
  return useCallback(() => {
    logToSnowplow({ category: 'track-click', action: 'navbar', label: 'submit-photos' })
    const state = getState()
    // While nobody is signed in, the pending uploads belong to somebody else, and must not be shown.
    if (!isSignedIn(state)) {
      dispatch(promptSignUp())
      dispatch(openToggle('likeCTA'))
    } else if (isUploading(state)) dispatch(navigate('Upload'))
    else if (hasProfile(state) && !canUpload(state)) dispatch(navigate('Me', { tab: 'media' }))
    else if (getDailyUploadLimits(state).remaining === 0) dispatch({ type: UPLOAD_LIMIT_CHECK })
    else dispatch(isToggleOpen(state, 'upload') ? closeToggle('upload') : openToggle('upload'))
  }, [dispatch, getState])
}
