import { useSelector } from 'react-redux'
import type { Id } from '../../core/api'
import type { AppState } from '../../state'
import { isGone, type RecordKind } from '../../state/failed'

/** Whether the service no longer has the record of this screen. A copy that is still held must not be shown then. */
export const useIsGone = (kind: RecordKind, id: Id) =>
  useSelector((state: AppState) => isGone(state, kind, id))
