import { useEffect, useState } from 'react'
import { AccessibilityInfo, Platform } from 'react-native'

/** Whether a phone reads the screen to its user. A browser doesn't tell. */
export function useScreenReader() {
  const [isOn, setIsOn] = useState(false)
  useEffect(() => {
    if (Platform.OS === 'web') return
    AccessibilityInfo.isScreenReaderEnabled().then(setIsOn)
    const listening = AccessibilityInfo.addEventListener('screenReaderChanged', setIsOn)
    return () => listening.remove()
  }, [])
  return isOn
}
