import { useDispatch, useSelector } from 'react-redux'
import type { Action } from '../../core/actions'
import type { Id } from '../../core/api'
import { useTranslation } from '../../core/texts/translation'
import type { AppState } from '../../state'
import { getRecordStatus, type RecordKind } from '../../state/failed'
import { LoadState } from './LoadState'
import { useIsGone } from './useIsGone'

type Props = {
  kind: RecordKind
  id: Id
  /** Creates the action that requests the record. */
  get: (id: Id) => Action
  /** Why it failed, where more is known. */
  reason?: string
  /** On a dark ground. */
  darkMode?: boolean
}

/** Shown in place of a screen's record while it loads, or if it can't be loaded. */
export function MissingRecord({ kind, id, get, reason, ...look }: Props) {
  const t = useTranslation()
  const dispatch = useDispatch()
  const status = useSelector((state: AppState) => getRecordStatus(state, kind, id))
  const isGone = useIsGone(kind, id)
  return (
    <LoadState
      {...look}
      reason={reason ?? (isGone ? t('common.gone') : undefined)}
      status={status}
      onRetry={() => dispatch(get(id))}
    />
  )
}
