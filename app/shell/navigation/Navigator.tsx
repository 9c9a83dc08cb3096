import { useCallback, useEffect, useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'
import { useSelector, useStore } from 'react-redux'
import {
  type Action,
  SETTINGS_CHANGE,
  setParams,
  storeDimensions,
  storeOrientation,
} from '../../core/actions'
import { getServerEditEnabled } from '../../core/config'
import { createJourney } from '../../core/navigation/journey'
import { getActiveRouteName } from '../../core/navigation/state'
import { bindBack } from '../../platform/back'
import { takeOver } from '../../platform/headStart'
import { whenIdle } from '../../platform/idle'
import { getOrientation, onOrientationChange } from '../../platform/orientation'
import type { AppState } from '../../state'
import { ShareIntakeListener } from '../../uploads/ShareIntakeListener'
import { DeepLinkListener } from '../listeners/DeepLinkListener'
import { NavigatorFrame } from './NavigatorFrame'
import { Prompts } from './Prompts'
import { RouteView } from './RouteView'

/** `restored` resolves once the saved state has been restored. */
type Props = { restored: Promise<unknown> }

/** Draws the open screens, and reports the window to the store. */
export function Navigator({ restored }: Props) {
  const store = useStore<AppState, Action>()
  const active = useSelector(({ nav }: AppState) => nav.routes[nav.index])
  const isRestored = useIsFulfilled(restored)
  const isOpen = isRestored && active?.routeName === 'App'

  useEffect(() => {
    if (!isOpen) return
    takeOver()
    return bindBack(createJourney(store))
  }, [isOpen, store])

  useEffect(() => {
    // An earlier build may have saved the address of another server.
    if (isRestored && !getServerEditEnabled())
      store.dispatch({ type: SETTINGS_CHANGE, field: 'customServerUrl', value: null })
  }, [isRestored, store])

  const reportOrientation = useOrientationReport()
  const handleLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    store.dispatch(storeDimensions(layout))
    reportOrientation()
  }

  return (
    <NavigatorFrame onLayout={handleLayout}>
      {active && <RouteView key={active.key} route={active} isFocused />}
      <Prompts />
      <DeepLinkListener restored={restored} />
      <ShareIntakeListener restored={restored} />
    </NavigatorFrame>
  )
}

function useIsFulfilled(promise: Promise<unknown>) {
  const [isFulfilled, setIsFulfilled] = useState(false)
  useEffect(() => {
    promise.then(() => setIsFulfilled(true))
  }, [promise])
  return isFulfilled
}

/** Reports the orientation of the interface when it changes, and when the returned function is called. */
function useOrientationReport() {
  const { dispatch, getState } = useStore<AppState, Action>()
  const report = useCallback(() => {
    const name = getActiveRouteName(getState().nav)
    whenIdle(async () => {
      const orientation = await readOrientation()
      const { isLandscape } = orientation
      if (name !== 'Home' && isLandscape !== getState().window.isLandscape)
        dispatch(setParams(name, { isLandscape }))
      dispatch(orientation)
    })
  }, [dispatch, getState])
  useEffect(() => onOrientationChange(report), [report])
  // The first report doesn't wait until the app is idle: the first screen would be laid out in portrait, and then jump.
  useEffect(() => void readOrientation().then(dispatch), [dispatch])
  return report
}

async function readOrientation() {
  const orientation = await getOrientation()
  return storeOrientation({
    uiOrientation: orientation,
    deviceOrientation: orientation,
    isLandscape: orientation.startsWith('LANDSCAPE'),
  })
}
