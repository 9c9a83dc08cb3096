import { useEffect } from 'react'
import { useSelector } from 'react-redux'
import { prepareNextStart } from '../../platform/headStart'
import type { AppState } from '../../state'
import { isSignedIn } from '../../state/users/auth'

/** Stores what the page may prefetch at its next start: the first photographs of Home, for visitors only. */
export function VisitorListener() {
  const isMember = useSelector(isSignedIn)
  const language = useSelector(({ settings }: AppState) => settings.locale?.fullCode)
  const isReady = useSelector(({ settings }: AppState) => settings.settingsReady)
  // The page can't leave out photographs that the visitor has blocked, so then it prefetches none.
  const hidesSome = useSelector(({ blockedMedia, blockedUsers }: AppState) =>
    [blockedMedia, blockedUsers].some((blocked) => Object.values(blocked).includes(true)),
  )
  useEffect(() => {
    if (isReady) prepareNextStart(isMember || hidesSome ? undefined : language)
  }, [isReady, isMember, hidesSome, language])
  return null
}
