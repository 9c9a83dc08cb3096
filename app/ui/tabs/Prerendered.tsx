import { createContext, type ReactNode, useContext, useState } from 'react'

/** Whether the tab around a component shows now, if only in part. */
export const ShowsContext = createContext(true)

const HasShownContext = createContext(true)

/** Tabs are prerendered, so that the first swipe is smooth. With a new `key`, the content counts as unseen again. */
export function Prerendered({ children }: { children: ReactNode }) {
  const shows = useContext(ShowsContext)
  const [hasShown, setHasShown] = useState(shows)
  if (shows && !hasShown) setHasShown(true)
  return <HasShownContext value={hasShown}>{children}</HasShownContext>
}

/** Whether a component has been visible yet. If not, it must fetch no pictures or pages, and report nothing. */
export const useHasShown = () => useContext(HasShownContext)
