import { useEffect, useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import {
  navigate,
  openToggle,
  promptSignUp,
  UPLOAD_PENDING,
  UPLOAD_PENDING_CANCEL,
} from '../core/actions'
import { trackEvent } from '../core/analytics/track'
import { getUploadMode } from '../core/config'
import { onIncomingFiles } from '../platform/incomingFiles'
import type { AppState } from '../state'
import { isSignedIn } from '../state/users/auth'
import { canUpload, hasProfile } from '../state/users/me'
import { checkSharedFiles } from './checkSharedFiles'
import { ShareLoginPrompt } from './ShareLoginPrompt'

/** Receives files that other apps share, and opens the upload prompt for them, after a sign-in if necessary. */
export function ShareIntakeListener({ restored }: { restored: Promise<unknown> }) {
  const dispatch = useDispatch()
  const isMember = useSelector(isSignedIn)
  const mayUpload = useSelector((state: AppState) => isSignedIn(state) && canUpload(state))
  // A sign-in still has to lead back to where it began, which would undo any step taken before.
  const isRefused = useSelector(
    (state: AppState) => hasProfile(state) && !canUpload(state) && !state.nav.afterSignIn,
  )
  const pendingUploads = useSelector((state: AppState) => state.uploads.pendingUploads)
  const [isOpen, setIsOpen] = useState(false)

  useEffect(
    () =>
      onIncomingFiles(async (files) => {
        // Until the state is restored, it is unknown whether someone is signed in.
        await restored
        const shared = checkSharedFiles(files, getUploadMode())
        dispatch({ type: UPLOAD_PENDING, pendingUploads: shared })
        trackEvent({
          name: 'shareext_upload_shared',
          category: 'pre_upload',
          action: 'shareext_accept',
          value: shared.length,
        })
      }),
    [dispatch, restored],
  )

  useEffect(() => {
    if (!pendingUploads.length) return
    if (mayUpload) dispatch(openToggle('upload'))
    // Their profile says what is missing, such as a confirmed email address.
    else if (isMember && isRefused) dispatch(navigate('Me', { tab: 'media' }))
    else setIsOpen(true)
  }, [dispatch, pendingUploads, isMember, isRefused, mayUpload])

  if (isMember || !pendingUploads.length) return null
  const handleCancel = () => {
    dispatch({ type: UPLOAD_PENDING_CANCEL })
    setIsOpen(false)
  }
  const handleJoin = () => {
    setIsOpen(false)
    dispatch(promptSignUp())
  }
  return (
    <ShareLoginPrompt
      isOpen={isOpen}
      pendingUploads={pendingUploads}
      onCancel={handleCancel}
      onJoin={handleJoin}
    />
  )
}
