import { useEffect } from 'react'
import { useSelector } from 'react-redux'
import { prepareNextStart } from '../../platform/headStart'
import type { AppState } from '../../state'
import { isSignedIn } from '../../state/users/auth'

/** Tells the next start of the app whose first screen it can get ahead. */
export function VisitorListener() {
  const isMember = useSelector(isSignedIn)
  const language = useSelector(({ settings }: AppState) => settings.locale?.fullCode)
  const isReady = useSelector(({ settings }: AppState) => settings.settingsReady)
  // The page can't tell whose photographs they are.
  const hidesSome = useSelector(({ blockedMedia, blockedUsers }: AppState) =>
    [blockedMedia, blockedUsers].some((blocked) => Object.values(blocked).includes(true)),
  )
  useEffect(() => {
    if (isReady) prepareNextStart(isMember || hidesSome ? undefined : language)
  }, [isReady, isMember, hidesSome, language])
  return null
}
