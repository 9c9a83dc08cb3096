import { useEffect } from 'react'
import { useSelector, useStore } from 'react-redux'
import { type Action, closeToggle, openToggle, SETTINGS_CHANGE } from '../../core/actions'
import { trackEvent } from '../../core/analytics/track'
import type { AppState } from '../../state'
import { isCellular } from '../../state/network'
import { isToggleOpen } from '../../state/toggles'

const WARNING = 'wifi_warning'

/** Warns once per change to mobile data. To opt out for good, the user ticks the box and presses the button. */
export function useMobileDataWarning() {
  const { dispatch, getState } = useStore<AppState, Action>()
  const isOnCellular = useSelector(isCellular)
  const isReady = useSelector(({ settings }: AppState) => settings.settingsReady ?? false)
  const isOptedOut = useSelector(({ settings }: AppState) => settings.cellularOptOut ?? false)

  useEffect(() => {
    const state = getState()
    const isSilenced = isOptedOut && state.settings.cellularOptOutShown
    if (!isReady || !isOnCellular || isSilenced || isToggleOpen(state, WARNING)) return
    dispatch(openToggle(WARNING))
    trackEvent({ name: 'wifi_warning_open', category: 'network', action: 'wifi_warning_show' })
  }, [isReady, isOnCellular, isOptedOut, dispatch, getState])

  return {
    isOptedOut,
    confirm() {
      dispatch(closeToggle(WARNING))
      dispatch({ type: SETTINGS_CHANGE, field: 'cellularOptOutShown', value: true })
    },
    toggleOptOut() {
      dispatch({ type: SETTINGS_CHANGE, field: 'cellularOptOut', value: !isOptedOut })
      trackEvent({
        name: 'wifi_warning_optout',
        category: 'network',
        action: 'wifi_warning_optout',
      })
    },
  }
}
