import type { Id, Tag } from '../api'
import type { Keyed, None } from './shapes'

export const TAGS_ADD = '@@tags/add'
export const TAGS_REMOVE = '@@tags/remove'
export const TAGS_SAVING = '@@tags/saving'
export const TAGS_SAVED = '@@tags/saved'
export const TAGS_SAVE_FAIL = '@@tags/save/fail'
export const TAGS_DISCARD = '@@tags/discard'
export const TAGS_SUGGEST_GET = '@@tags/suggest/get'
export const TAGS_SUGGEST_ADD_ALL = '@@tags/suggest/add/all'
export const TAGS_SUGGEST_LOADING = '@@tags/suggest/loading'
export const TAGS_SUGGEST_LOADED = '@@tags/suggest/loaded'
export const TAGS_SUGGEST_FAILED = '@@tags/suggest/fail'
export const TAGS_AUTOCOMPLETE_GET = '@@tags/ac/get'
export const TAGS_AUTOCOMPLETE_LOADED = '@@tags/ac/loaded'

/**
 * The tags of the user's own media. No screen edits them yet: the form for uploads has actions of its own
 * (`UPLOAD_META_TAGS_ADD`), and takes only the completions from here.
 */
export interface TagsActions {
  [TAGS_ADD]: { ids: readonly Id[]; tags: readonly Tag[] }
  [TAGS_REMOVE]: { ids: readonly Id[]; tags: readonly Tag[] }
  /** The tags of these media are being sent to the service: `TAGS_SAVED` or `TAGS_SAVE_FAIL` follows for each. */
  [TAGS_SAVING]: { ids: readonly Id[] }
  [TAGS_SAVED]: Keyed
  [TAGS_SAVE_FAIL]: Keyed
  /** Another person signs in: forgets edits and suggestions, also edits that the service doesn't know yet. */
  [TAGS_DISCARD]: None
  [TAGS_SUGGEST_GET]: Keyed
  /** Adds all suggested tags to these media. */
  [TAGS_SUGGEST_ADD_ALL]: { ids: readonly Id[] }
  [TAGS_SUGGEST_LOADING]: Keyed
  [TAGS_SUGGEST_LOADED]: Keyed & { payload: { data: readonly Tag[] } }
  [TAGS_SUGGEST_FAILED]: Keyed
  [TAGS_AUTOCOMPLETE_GET]: None
  [TAGS_AUTOCOMPLETE_LOADED]: { payload: readonly Tag[] }
}
