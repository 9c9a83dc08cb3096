import { useCallback, useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { getSingleMedia, leaveRoute } from '../../core/actions'
import { useBackPress } from '../../core/navigation/focus'
import type { ScreenProps } from '../../core/navigation/screen'
import { useRecordHistory } from '../../core/navigation/useRecordHistory'
import type { AppState } from '../../state'
import { getMediaById } from '../../state/media/media'
import { useIsGone } from '../../ui/loading/useIsGone'
import { MediaPage } from './MediaPage'
import { MissingMedia } from './MissingMedia'

/** One medium, and after it the similar ones that people open from there. */
export default function MediaScreen({ route: { key, params } }: ScreenProps) {
  const id = String(params?.['id'] ?? '')
  const media = useSelector((state: AppState) => getMediaById(state, id))
  const isGone = useIsGone('media', id)
  const dispatch = useDispatch()
  const goBack = useRecordHistory(key, id, getSingleMedia)

  const handleLeave = useCallback(() => void dispatch(leaveRoute(key)), [dispatch, key])
  const handleBack = useCallback(() => {
    if (!goBack()) handleLeave()
  }, [goBack, handleLeave])
  useBackPress(handleBack)

  // Whoever has stopped a clip wants the next one to stand still, too.
  const [isPaused, setIsPaused] = useState(false)
  const clip = { isPaused, onPause: setIsPaused }

  // Each medium begins at the top, at its own size.
  if (media && !isGone)
    return <MediaPage key={id} {...{ id, media, clip }} onBack={handleBack} onLeave={handleLeave} />
  return <MissingMedia key={id} id={id} onBack={handleBack} />
}
