import { lazy, Suspense, useEffect, useState } from 'react'
import { useStore } from 'react-redux'
import { type Action, navigate } from '../../core/actions'
import { getActiveRouteName } from '../../core/navigation/state'
import type { AppState } from '../../state'
import { isInMaintenance } from './maintenance'
import { SplashView } from './SplashView'
import { useIsLate } from './useIsLate'

const MaintenanceView = lazy(() => import('./MaintenanceView'))

/** The first route: leads to Home, unless the service says that it is in maintenance. */
export default function SplashScreen() {
  const { dispatch, getState } = useStore<AppState, Action>()
  const [isClosed, setClosed] = useState(false)
  const isLate = useIsLate()

  useEffect(() => {
    isInMaintenance().then((answer) => {
      if (answer) setClosed(true)
      // A link may have opened another screen meanwhile.
      else if (getActiveRouteName(getState().nav) === 'Splash') dispatch(navigate('Home'))
    })
  }, [dispatch, getState])

  const splash = <SplashView showLoading={isLate} />
  if (!isClosed) return splash
  return (
    <Suspense fallback={splash}>
      <MaintenanceView />
    </Suspense>
  )
}
