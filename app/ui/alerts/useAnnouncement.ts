import { useEffect } from 'react'
import { AccessibilityInfo } from 'react-native'

/** Lets a screen reader say a notice when it shows, and again with each new `occasion`. Browsers do it by themselves. */
export function useAnnouncement(text: string | undefined, occasion?: unknown) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: a second failure may have the words of the first.
  useEffect(() => {
    if (text) AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true })
  }, [text, occasion])
}
