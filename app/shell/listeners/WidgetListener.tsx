import { differenceWith, isEqual, uniqWith } from 'es-toolkit'
import { useEffect } from 'react'
import { useSelector, useStore } from 'react-redux'
import { type Action, SETTINGS_CHANGE } from '../../core/actions'
import { trackEvent } from '../../core/analytics/track'
import { EXPERIMENTAL } from '../../core/config'
import { onAppStateChange } from '../../platform/appState'
import { getWidgets, type Widget } from '../../platform/widgets'
import type { AppState } from '../../state'

const kinds = new Map([
  ['ombrixwidget', 'feed'],
  ['ombrixStatsWidget', 'stats'],
])
const sizes = new Map([
  ['systemSmall', 'sml'],
  ['systemMedium', 'med'],
  ['systemLarge', 'lrg'],
])

/** Notices which widgets were put on the home screen, or taken off it, while the app was away. */
export function WidgetListener() {
  const isReady = useSelector((state: AppState) => state.settings.settingsReady ?? false)
  const { dispatch, getState } = useStore<AppState, Action>()

  useEffect(() => {
    if (!isReady) return
    const compare = async () => {
      const now = await getWidgets()
      if (!now) return
      const before = getState().settings.widgets ?? []
      const added = uniqWith(differenceWith(now, before, isEqual), isEqual)
      const removed = uniqWith(differenceWith(before, now, isEqual), isEqual)
      if (added.length === 0 && removed.length === 0) return

      dispatch({ type: SETTINGS_CHANGE, field: 'widgets', value: now })
      if (EXPERIMENTAL) return
      for (const widget of added) reportChange('add', widget)
      for (const widget of removed) reportChange('del', widget)
    }
    return onAppStateChange((state) => {
      // If the native module doesn't answer, nothing has changed.
      if (state === 'active') compare().catch(() => {})
    })
  }, [isReady, dispatch, getState])

  return null
}

function reportChange(change: 'add' | 'del', { kind, family }: Widget) {
  const label = kinds.get(kind) ?? 'notype'
  const property = sizes.get(family) ?? 'nosize'
  trackEvent({
    name: `widget_ios_${change}_${label}_${property}`,
    category: 'widget',
    action: `${change}_ios`,
    label,
    property,
  })
}
