import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { undoMe } from '../core/actions'
import { useIsFocused } from '../core/navigation/focus'

/** Reverts unsaved edits as the screen is left: they must neither stay on show nor go out with the next save. */
export function useUndoOnLeaving() {
  const dispatch = useDispatch()
  const isFocused = useIsFocused()
  useEffect(() => {
    if (isFocused) return () => void dispatch(undoMe())
  }, [isFocused, dispatch])
}
