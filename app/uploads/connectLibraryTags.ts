import { uniq } from 'es-toolkit'
import { lruMemoize } from 'reselect'
import { TAGS_ADD, TAGS_AUTOCOMPLETE_GET, TAGS_REMOVE } from '../core/actions'
import type { Id, Tag } from '../core/api'
import type { Dispatch } from '../core/store'
import type { AppState } from '../state'
import { connect } from '../state/connect'
import { getAppliedTags, toTags } from '../state/uploads/tags'

type Own = { selected: readonly Id[] }

const none: readonly Tag[] = []

/** The tags that all lists have in common, in the order of the first list. */
const intersects = (first: readonly Tag[] = none, ...others: (readonly Tag[])[]) =>
  uniq(first).filter((tag) => others.every((tags) => tags.includes(tag)))

const mapState = () => {
  const getCommon = lruMemoize(intersects)
  return (state: AppState, { selected }: Own) => ({
    tags: getCommon(...selected.map((id) => getAppliedTags(state, id) ?? none)),
    autocomplete: state.tags.autocomplete,
  })
}

const createHandlers = (dispatch: Dispatch, ids: readonly Id[]) => ({
  addTags(texts: readonly string[]) {
    const tags = toTags(texts)
    if (tags.length) dispatch({ type: TAGS_ADD, ids, tags })
  },
  removeTag: (tag: Tag) => dispatch({ type: TAGS_REMOVE, ids, tags: [tag] }),
  loadAutocomplete: () => dispatch({ type: TAGS_AUTOCOMPLETE_GET }),
})

/**
 * Gives the editor the tags of media in the library: those that all of `selected` have. Only the gallery uses it yet.
 */
export const connectLibraryTags = connect(mapState, () => {
  const getHandlers = lruMemoize(createHandlers)
  return (dispatch: Dispatch, { selected }: Own) => getHandlers(dispatch, selected)
})
