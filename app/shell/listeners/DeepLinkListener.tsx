import { delay } from 'es-toolkit'
import { useCallback, useEffect } from 'react'
import { useSelector, useStore } from 'react-redux'
import { type Action, closeToggle } from '../../core/actions'
import { trackEvent } from '../../core/analytics/track'
import { getApiUrl } from '../../core/config'
import { followLink } from '../../core/navigation/links'
import { getLaunchingLink, onLink } from '../../platform/links'
import type { AppState } from '../../state'
import { isToggleOpen } from '../../state/toggles'
import { prompts } from '../navigation/Prompts'
import { isInMaintenance } from '../start/maintenance'

/** Lets the app come to rest before a link opens its screen. */
const START_DELAY = 1000

/** The launching link stays the same as long as the app runs, but opens its screen once. */
let isLaunched = false

/** Who is ready has something to return to from the screen of the link. */
const isReady = ({ settings, media }: AppState) =>
  settings.settingsReady === true && Object.keys(media.groups).length > 0

type Props = { restored: Promise<unknown> }

/** Opens the screens of links from outside: web links, those of the widget and of other apps. */
export function DeepLinkListener({ restored }: Props) {
  const { dispatch, getState } = useStore<AppState, Action>()
  const canLaunch = useSelector(isReady)

  const open = useCallback(
    async (link: string | null) => {
      // Without the saved session a link to an own page would lead to the sign-in.
      await Promise.all([delay(START_DELAY), restored])
      // Until the next start there is nothing to open.
      if (await isInMaintenance()) return
      const found = link && followLink(link, getApiUrl() ?? '')
      if (!found) return
      // Prompts ask about the screen that showed, and would lie over the one that opens.
      for (const [name] of prompts) if (isToggleOpen(getState(), name)) dispatch(closeToggle(name))
      dispatch(found.action)
      trackEvent(found.event)
    },
    [dispatch, getState, restored],
  )
  useEffect(() => onLink(open), [open])
  useEffect(() => {
    if (!canLaunch || isLaunched) return
    isLaunched = true
    getLaunchingLink().then(open)
  }, [canLaunch, open])

  return null
}
