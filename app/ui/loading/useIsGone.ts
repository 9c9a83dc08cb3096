import { useSelector } from 'react-redux'
import type { Id } from '../../core/api'
import type { AppState } from '../../state'
import { isGone, type RecordKind } from '../../state/failed'

/** The service no longer has the record of this screen: a copy that was saved or loaded before says nothing now. */
export const useIsGone = (kind: RecordKind, id: Id) =>
  useSelector((state: AppState) => isGone(state, kind, id))
