import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { GlobalAlertBanner } from './GlobalAlertBanner'
import { LocaleListener } from './LocaleListener'
import { setupMemoryPressureDetection } from './memoryPressure'
import { NetworkChangeListener } from './NetworkChangeListener'
import PushNotificationListener from './PushNotificationListener'
import { VisitorListener } from './VisitorListener'
import { WidgetListener } from './WidgetListener'

/** Everything that listens to the device as long as the app runs. Belongs beside the navigator, from the first render. */
export function Listeners() {
  const dispatch = useDispatch()
  useEffect(() => setupMemoryPressureDetection(dispatch), [dispatch])

  return (
    <>
      <NetworkChangeListener />
      <PushNotificationListener />
      <LocaleListener />
      <VisitorListener />
      <WidgetListener />
      <GlobalAlertBanner timeout={5000} />
    </>
  )
}
