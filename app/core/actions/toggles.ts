import type { Id, ReactionType } from '../api'

export const TOGGLE_OPEN = '@@toggle/open'
export const TOGGLE_CLOSE = '@@toggle/close'

/** The prompts, sheets and menus that any screen can open. */
export type ToggleId =
  | 'collect'
  | 'communityfeedprompt'
  | 'hasuploaded'
  | 'likeCTA'
  | 'nav_add_menu'
  | 'noPostCTA'
  | 'pushnotifications'
  | 'reactions'
  | 'upload'
  | 'welcome'
  | 'wifi_warning'
  | 'media_modal'

/** What an opened prompt, sheet or menu is about. */
export type ToggleMeta = {
  icon?: 'heart' | 'collection' | 'plus' | null
  mediaId?: Id
  userId?: Id
  challenge_id?: Id
  variant?: ReactionType
}

export interface ToggleActions {
  [TOGGLE_OPEN]: { id: ToggleId; meta?: ToggleMeta }
  [TOGGLE_CLOSE]: { id: ToggleId }
}

export const openToggle = (id: ToggleId, meta?: ToggleMeta) =>
  ({ type: TOGGLE_OPEN, id, ...(meta && { meta }) }) as const
export const closeToggle = (id: ToggleId) => ({ type: TOGGLE_CLOSE, id }) as const
