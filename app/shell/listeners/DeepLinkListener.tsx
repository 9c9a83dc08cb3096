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

/** Milliseconds until a link opens its screen, so that the start of the app can finish first. */
const START_DELAY = 1000

/** `getLaunchingLink` returns the link as long as the app runs, but its screen must open only once. */
let isLaunched = false

/** Whether the settings and the first media have loaded, so that going back from the link's screen shows something. */
const isReady = ({ settings, media }: AppState) =>
  settings.settingsReady === true && Object.keys(media.groups).length > 0

type Props = { restored: Promise<unknown> }

/** Opens the screens of links from outside: web links, those of the widget and of other apps. */
export function DeepLinkListener({ restored }: Props) {
  const { dispatch, getState } = useStore<AppState, Action>()
  const canLaunch = useSelector(isReady)

  const open = useCallback(
    async (link: string | null) => {
      // Before the saved session is restored, a link to a page for members would lead to the sign-in.
      await Promise.all([delay(START_DELAY), restored])
      // During maintenance no screen opens until the app is started again.
      if (await isInMaintenance()) return
      const found = link && followLink(link, getApiUrl() ?? '')
      if (!found) return
      // An open prompt is about the previous screen, and would cover the one that opens.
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
