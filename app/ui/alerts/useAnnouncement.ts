import { useEffect } from 'react'
import { AccessibilityInfo } from 'react-native'

/** What is said at this moment. Covered screens stay mounted, and may hold the same notice. */
const said = new Set<string>()

/** Lets a screen reader say a notice when it shows, and again with each new `occasion`. Browsers do it by themselves. */
export function useAnnouncement(text: string | undefined, occasion?: unknown) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: a second failure may have the words of the first.
  useEffect(() => {
    if (!text || said.has(text)) return
    said.add(text)
    setTimeout(() => said.delete(text))
    AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true })
  }, [text, occasion])
}
