import { useCallback, useEffect, useState } from 'react'
import { useSelector, useStore } from 'react-redux'
import { type Action, back, getSingleMedia } from '../../core/actions'
import { useBackPress, useIsFocused } from '../../core/navigation/focus'
import type { ScreenProps } from '../../core/navigation/screen'
import type { AppState } from '../../state'
import { isMediumDeleted } from '../../state/media/deletedMedia'
import { getMediaById } from '../../state/media/media'
import { getUserById } from '../../state/users/users'
import { useIsGone } from '../../ui/loading/useIsGone'
import { usePageTitle } from '../../ui/usePageTitle'
import { useReducedMotion } from '../../ui/useReducedMotion'
import { getFullName } from '../../users/getFullName'
import { MediaPage } from './MediaPage'
import { MissingMedia } from './MissingMedia'

/** One medium by itself. */
export default function MediaScreen({ route: { params } }: ScreenProps) {
  const id = String(params?.['id'] ?? '')
  const media = useSelector((state: AppState) => getMediaById(state, id))
  const author = useSelector((state: AppState) =>
    getFullName(getUserById(state, media?.user ?? '')),
  )
  const isGone = useIsGone('media', id)
  usePageTitle(media?.title || author)
  const { dispatch, getState } = useStore<AppState, Action>()
  const handleBack = useCallback(() => void dispatch(back()), [dispatch])
  useBackPress(handleBack)
  const clip = useClipState()

  const isFocused = useIsFocused()
  // Only as the page shows again: while it stays in view, it holds the sheet that tells of the deletion.
  useEffect(() => {
    if (isFocused && isMediumDeleted(getState(), id)) dispatch(getSingleMedia(id))
  }, [isFocused, id, dispatch, getState])

  if (media && !isGone) return <MediaPage {...{ id, media, clip }} onBack={handleBack} />
  return <MissingMedia id={id} onBack={handleBack} />
}

/** How many media are open, and whether the last clip among them was stopped. */
const open = { count: 0, isPaused: false }

/** If someone pauses a clip, the clips that are opened from there start paused, too. */
function useClipState() {
  const isStill = useReducedMotion()
  const [isPaused, setIsPaused] = useState(isStill || open.isPaused)
  useEffect(() => {
    open.count += 1
    return () => {
      open.count -= 1
      if (open.count === 0) open.isPaused = false
    }
  }, [])
  const handlePause = (paused: boolean) => {
    open.isPaused = paused
    setIsPaused(paused)
  }
  return { isPaused, onPause: handlePause }
}
