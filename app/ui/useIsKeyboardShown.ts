import { useEffect, useState } from 'react'
import { Keyboard, Platform } from 'react-native'

/** Whether the keyboard shows. `isEarly` is for views that move with it: iOS reports it before it comes or goes. */
export function useIsKeyboardShown(isEarly = false): boolean {
  const when = isEarly && Platform.OS === 'ios' ? 'Will' : 'Did'
  const [isShown, setIsShown] = useState(() => Keyboard.isVisible())
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener(`keyboard${when}Show`, () => setIsShown(true)),
      Keyboard.addListener(`keyboard${when}Hide`, () => setIsShown(false)),
    ]
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
  }, [when])
  return isShown
}
