import { useMemo } from 'react'
import { useSelector, useStore } from 'react-redux'
import { type Action, closeToggle, openToggle, type ToggleId } from '../../core/actions'
import type { AppState } from '../../state'
import { isToggleOpen } from '../../state/toggles'

export type Toggle = { isOpen: boolean; onOpen: () => void; onClose: () => void }

/** A prompt, sheet or menu that any screen can open: whether it is open, and how to change that. */
export function useToggle(id: ToggleId): Toggle {
  const { dispatch, getState } = useStore<AppState, Action>()
  const isOpen = useSelector((state: AppState) => isToggleOpen(state, id))
  const handlers = useMemo(
    () => ({
      onOpen: () => void dispatch(openToggle(id)),
      // A sheet reports its closing late, when the next prompt may already be open. Closing this one again would then
      // clear the `meta` of that prompt.
      onClose: () => void (isToggleOpen(getState(), id) && dispatch(closeToggle(id))),
    }),
    [id, dispatch, getState],
  )
  return { isOpen, ...handlers }
}
