import { isEmptyObject, omit, pick } from 'es-toolkit'
import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { type Action, keepEdits, ME_CHANGE, ME_SAVE } from '../core/actions'
import { useIsFocused } from '../core/navigation/focus'
import type { AppState } from '../state'
import { getUnsaved } from '../state/users/me'
import { getFields, type ProfileSection } from './sections'

/** Restores the unsaved edits of a section when its editor shows again, be it after another sign-in. */
export function useUnsavedEdits(section?: ProfileSection) {
  const dispatch = useDispatch()
  const isFocused = useIsFocused()
  const unsaved = useSelector(({ me }: AppState) => getUnsaved(me))
  useEffect(() => {
    const fields = getFields(section)
    const edits = pick(unsaved, fields)
    if (!isFocused || isEmptyObject(edits)) return
    dispatch(keepEdits(omit(unsaved, fields)))
    for (const [field, value] of Object.entries(edits))
      dispatch({ type: ME_CHANGE, field, value } as Action<typeof ME_CHANGE>)
    // Checkboxes have no "Save" button: they are saved at once.
    if (section === 'notifications') dispatch({ type: ME_SAVE })
  }, [dispatch, isFocused, section, unsaved])
}
