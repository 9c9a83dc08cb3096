import { TOGGLE_CLOSE, TOGGLE_OPEN, type ToggleId, type ToggleMeta } from '../core/actions'
import type { AppState } from '.'
import { overlay } from './records'
import { slice } from './slice'

/** Which prompts, sheets and menus are open, and what the last opened one is about. */
export type Toggles = Readonly<Partial<Record<ToggleId, boolean>>> & {
  readonly meta?: ToggleMeta | null
}

export const toggles = slice<Toggles>(
  {},
  {
    [TOGGLE_OPEN]: (state, { id, meta = {} }) => overlay(state, { [id]: true, meta }),
    [TOGGLE_CLOSE]: (state, { id }) => overlay(state, { [id]: false, meta: null }),
  },
)

export const isToggleOpen = (state: AppState, id: ToggleId) => state.toggles[id] ?? false

export const getToggleMetaProp = <K extends keyof ToggleMeta>(state: AppState, key: K) =>
  state.toggles.meta?.[key]
