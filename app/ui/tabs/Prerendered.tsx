import { createContext, type ReactNode, useContext, useState } from 'react'

/** Whether the tab around a component shows now, if only in part. */
export const ShowsContext = createContext(true)

const HasShownContext = createContext(true)

/** Tabs are prerendered, or the first swipe would stand still. Another `key` makes what is in here wait anew. */
export function Prerendered({ children }: { children: ReactNode }) {
  const shows = useContext(ShowsContext)
  const [hasShown, setHasShown] = useState(shows)
  if (shows && !hasShown) setHasShown(true)
  return <HasShownContext value={hasShown}>{children}</HasShownContext>
}

/** Until this is true nobody has seen a component: it fetches no pictures and no further pages, and reports nothing. */
export const useHasShown = () => useContext(HasShownContext)
