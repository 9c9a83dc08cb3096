import { createContext, type ReactNode, useCallback, useContext, useState } from 'react'
import { trackEvent } from '../core/analytics/track'
import type { Id } from '../core/api'
import { DownloadSheet } from './sheets'

const ShareContext = createContext<(id: Id) => void>(() => {})

/** For the tiles of a grid: saves or shares a medium. */
export const useShare = () => useContext(ShareContext)

/** What the tiles of a grid open over it. The grid itself isn't drawn again for that. */
export function GridSheets({ children }: { children: ReactNode }) {
  const [sharedId, setSharedId] = useState<Id>()
  const close = useCallback(() => setSharedId(undefined), [])
  const share = useCallback((id: Id) => {
    setSharedId(id)
    const name = 'media_grid_open_action_share'
    trackEvent({ name, category: 'media', action: 'sharingMediaId', label: id, property: name })
  }, [])
  return (
    <ShareContext value={share}>
      {children}
      {sharedId !== undefined && <DownloadSheet id={sharedId} onClose={close} />}
    </ShareContext>
  )
}
