import { useEffect, useState } from 'react'

/** The last tab of each screen, by the key of the screen. */
const lastTabs = new Map<string, string>()

/**
 * Which tab shows. `screenKey` names the screen, such as the key of its route: whoever comes back to it, as after
 * joining, finds the same tab.
 */
export function useLastTab(screenKey = '', first?: string) {
  const [active, setActive] = useState(() => lastTabs.get(screenKey) ?? first)
  useEffect(() => {
    if (screenKey && active) lastTabs.set(screenKey, active)
  }, [screenKey, active])
  return [active, setActive] as const
}
