import { useDispatch, useSelector } from 'react-redux'
import type { Action } from '../../core/actions'
import type { Id } from '../../core/api'
import type { AppState } from '../../state'
import { getRecordStatus, type RecordKind } from '../../state/failed'
import { LoadState } from './LoadState'

type Props = {
  kind: RecordKind
  id: Id
  /** Makes the action that its route asks with. */
  get: (id: Id) => Action
  /** Why it failed, where more is known. */
  reason?: string
  /** On a dark ground. */
  darkMode?: boolean
}

/** Stands in for the record of a screen that is on its way, or that can't be had. */
export function MissingRecord({ kind, id, get, ...look }: Props) {
  const dispatch = useDispatch()
  const status = useSelector((state: AppState) => getRecordStatus(state, kind, id))
  return <LoadState {...look} status={status} onRetry={() => dispatch(get(id))} />
}
