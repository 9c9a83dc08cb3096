import { lazy, Suspense, useEffect, useState } from 'react'
import { useStore } from 'react-redux'
import type { AppState } from '../../state'
import { type Action, navigate } from '../actions'
import { trackEvent } from '../analytics/track'
import { getActiveRouteName } from '../navigation/state'
import { isInMaintenance } from './maintenance'
import { SplashView } from './SplashView'

const MaintenanceView = lazy(() => import('./MaintenanceView'))

const PATIENCE = 3000

/** The first route: lets people in, unless the service says that it is closed. */
export default function SplashScreen() {
  const { dispatch, getState } = useStore<AppState, Action>()
  const [isClosed, setClosed] = useState(false)
  const [isLate, setLate] = useState(false)

  useEffect(() => {
    const timer = setTimeout(() => {
      setLate(true)
      trackEvent({
        name: 'splash_loading_shown',
        category: 'network',
        action: 'startup_delay',
        property: 'loading_shown',
      })
    }, PATIENCE)

    isInMaintenance().then((answer) => {
      if (answer) setClosed(true)
      // A link may have opened another screen meanwhile.
      else if (getActiveRouteName(getState().nav) === 'Splash') dispatch(navigate('Home'))
    })
    return () => clearTimeout(timer)
  }, [dispatch, getState])

  const splash = <SplashView showLoading={isLate} />
  if (!isClosed) return splash
  return (
    <Suspense fallback={splash}>
      <MaintenanceView />
    </Suspense>
  )
}
