import { createContext, type ReactNode, useCallback, useContext, useState } from 'react'
import { trackEvent } from '../../core/analytics/track'
import type { Id } from '../../core/api'
import { DownloadSheet, MediaDeleteSheet } from '../sheets/sheets'

const ShareContext = createContext<(id: Id) => void>(() => {})
const DeleteContext = createContext<(id: Id) => void>(() => {})

/** For the tiles of a grid: returns a function that opens the sheet to save or share a medium. */
export const useShare = () => useContext(ShareContext)

/** For tiles of uploads that are still processed: returns a function that asks whether to delete one. */
export const useDelete = () => useContext(DeleteContext)

/** The sheets that the tiles of a grid open. The grid itself isn't rendered again for that. */
export function GridSheets({ children }: { children: ReactNode }) {
  const [sharedId, setSharedId] = useState<Id>()
  const [deletedId, setDeletedId] = useState<Id>()
  const close = useCallback(() => setSharedId(undefined), [])
  const share = useCallback((id: Id) => {
    setSharedId(id)
    report('media_grid_open_action_share', 'sharingMediaId', id)
  }, [])
  const remove = useCallback((id: Id) => {
    setDeletedId(id)
    report('media_grid_open_action_delete', 'deletingMediaId', id)
  }, [])
  return (
    <ShareContext value={share}>
      <DeleteContext value={remove}>{children}</DeleteContext>
      {sharedId !== undefined && <DownloadSheet id={sharedId} onClose={close} />}
      {deletedId !== undefined && (
        <MediaDeleteSheet id={deletedId} onClose={() => setDeletedId(undefined)} />
      )}
    </ShareContext>
  )
}

const report = (name: string, action: string, id: Id) =>
  trackEvent({ name, category: 'media', action, label: id, property: name })
