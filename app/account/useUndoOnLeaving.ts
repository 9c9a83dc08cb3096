import { isBoolean, isEmptyObject, pickBy } from 'es-toolkit'
import { useEffect } from 'react'
import { useDispatch, useStore } from 'react-redux'
import { keepEdits, undoMe } from '../core/actions'
import { useIsFocused } from '../core/navigation/focus'
import type { AppState } from '../state'
import { getEdits, getUnsaved } from '../state/users/me'

/**
 * Reverts unsaved edits as the screen is left: they must neither stay on show nor go out with the next save. What was
 * typed waits until its editor shows again (`useUnsavedEdits`).
 */
export function useUndoOnLeaving() {
  const dispatch = useDispatch()
  const { getState } = useStore<AppState>()
  const isFocused = useIsFocused()
  useEffect(() => {
    if (!isFocused) return
    return () => {
      const { me } = getState()
      const typed = pickBy(
        getEdits(me),
        (value, field) => !isBoolean(value) && value !== (me.before[field] ?? ''),
      )
      if (!isEmptyObject(typed)) dispatch(keepEdits({ ...getUnsaved(me), ...typed }))
      dispatch(undoMe())
    }
  }, [isFocused, dispatch, getState])
}
