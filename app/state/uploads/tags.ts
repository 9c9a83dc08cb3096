import { difference, union, uniq, without } from 'es-toolkit'
import {
  MEDIA_LOADED,
  MY_MEDIA_LOADED,
  SEARCH_LOADED,
  TAGS_ADD,
  TAGS_AUTOCOMPLETE_LOADED,
  TAGS_DISCARD,
  TAGS_REMOVE,
  TAGS_SAVE_FAIL,
  TAGS_SAVED,
  TAGS_SAVING,
  TAGS_SUGGEST_ADD_ALL,
  TAGS_SUGGEST_FAILED,
  TAGS_SUGGEST_LOADED,
  TAGS_SUGGEST_LOADING,
} from '../../core/actions'
import type { Id, Medium, Tag } from '../../core/api'
import type { AppState } from '..'
import { type Entities, find, noEntities, store } from '../entities'
import { type ByKey, get, set } from '../records'
import { lasting, slice } from '../slice'

/** The tags of the user's own media. No screen uses them yet, except `autocomplete`. */
export type Tags = {
  /** The tags of media as last loaded, with the user's edits. */
  readonly applied: Entities<readonly Tag[]>
  /** Media whose edits the service doesn't know yet. */
  readonly unsaved: readonly Id[]
  /** Media whose edits are on their way to it. */
  readonly saving: readonly Id[]
  readonly suggested: ByKey<readonly Tag[]>
  /** Suggestions are on their way. */
  readonly requesting: ByKey<boolean>
  /** All tags of the service, to complete what is typed. */
  readonly autocomplete: readonly Tag[]
}

const edit = (state: Tags, ids: readonly Id[], toTags: (held: readonly Tag[], id: Id) => Tag[]) => {
  const items = ids.map((id) => ({ id }))
  return {
    ...state,
    applied: store(state.applied, items, ({ id }, held = []) => toTags(held, id)),
    unsaved: union(state.unsaved, ids),
  }
}

/** Edits that the service hasn't confirmed yet stay, whatever tags it sends. */
function load(state: Tags, media: readonly Medium[]): Tags {
  const settled = media.filter(
    ({ id }) => !state.unsaved.includes(id) && !state.saving.includes(id),
  )
  const applied = store(state.applied, settled, ({ attributes }) => attributes.tags ?? [])
  return applied === state.applied ? state : { ...state, applied }
}

const setRequesting = (state: Tags, id: Id, isRequesting: boolean): Tags => ({
  ...state,
  requesting: set(state.requesting, id, isRequesting),
})

const initial: Tags = {
  applied: noEntities,
  unsaved: [],
  saving: [],
  suggested: {},
  requesting: {},
  autocomplete: [],
}

export const tags = slice<Tags>(initial, {
  ...lasting,
  [TAGS_ADD]: (state, { ids, tags }) => edit(state, ids, (held) => union(held, tags)),
  [TAGS_REMOVE]: (state, { ids, tags }) => edit(state, ids, (held) => difference(held, tags)),
  [TAGS_SUGGEST_ADD_ALL]: (state, { ids }) =>
    edit(state, ids, (held, id) => union(held, get(state.suggested, id) ?? [])),

  [TAGS_SAVING]: (state, { ids }) => ({
    ...state,
    unsaved: difference(state.unsaved, ids),
    saving: union(state.saving, ids),
  }),
  [TAGS_SAVED]: (state, { id }) => ({ ...state, saving: without(state.saving, id) }),
  [TAGS_SAVE_FAIL]: (state, { id }) => ({
    ...state,
    unsaved: union(state.unsaved, [id]),
    saving: without(state.saving, id),
  }),
  [TAGS_DISCARD]: ({ autocomplete }) => ({ ...initial, autocomplete }),

  [TAGS_SUGGEST_LOADING]: (state, { id }) => setRequesting(state, id, true),
  [TAGS_SUGGEST_FAILED]: (state, { id }) => setRequesting(state, id, false),
  [TAGS_SUGGEST_LOADED]: (state, { id, payload }) => ({
    ...setRequesting(state, id, false),
    suggested: set(state.suggested, id, payload.data),
  }),
  [TAGS_AUTOCOMPLETE_LOADED]: (state, { payload }) => ({ ...state, autocomplete: payload }),

  [SEARCH_LOADED]: (state, { payload }) => load(state, payload.data),
  [MY_MEDIA_LOADED]: (state, { payload }) => load(state, payload.data),
  [MEDIA_LOADED]: (state, { payload }) => load(state, [payload]),
})

/** Turns texts that people typed into tags as the service keeps them. */
export const toTags = (texts: readonly string[]): Tag[] =>
  uniq(texts.map((text) => text.toLowerCase().trim()).filter(Boolean))

export const getAppliedTags = (state: AppState, id: Id) => find(state.tags.applied, id)
