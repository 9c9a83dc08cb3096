import { debounce, delay, difference, isString } from 'es-toolkit'
import {
  type Action,
  AUTH_OK,
  AUTH_UPDATE,
  TAGS_ADD,
  TAGS_AUTOCOMPLETE_GET,
  TAGS_AUTOCOMPLETE_LOADED,
  TAGS_DISCARD,
  TAGS_REMOVE,
  TAGS_SAVE_FAIL,
  TAGS_SAVED,
  TAGS_SAVING,
  TAGS_SUGGEST_ADD_ALL,
  TAGS_SUGGEST_FAILED,
  TAGS_SUGGEST_GET,
  TAGS_SUGGEST_LOADED,
  TAGS_SUGGEST_LOADING,
} from '../../core/actions'
import type { Id, Tag } from '../../core/api'
import { accepted } from '../../core/requests/bodies'
import { alertFailure, Failure } from '../../core/requests/failure'
import { rejoinIfRefused, watchSession } from '../../core/requests/session'
import { path } from '../../core/requests/template'
import { ofType, type Stream } from '../../core/stream'
import { getAppliedTags } from '../../state/uploads/tags'
import { isSignedIn } from '../../state/users/auth'
import { watchOwner } from '../session/owner'

export const API = '/api/v2'
/** The status while the service is still looking at a photo. */
const NOT_READY = 202
export const RETRY_TIME = 3000
export const MAX_RETRY = 4
/** The debounce of changes, in milliseconds. */
export const BOUNCE_CHANGE = 1000

const pathOf = (id: Id, name: 'tags' | 'suggested-tags') =>
  path(`${API}/photos/:id/${name}`, { id })

/**
 * Helps contributors to find tags for their photos, and saves the ones that they choose. No screen uses it yet, except
 * for the completions.
 */
const tagsStream: Stream = (actionStream, store, request) => {
  const { getState, dispatch } = store
  const asked = new Set<Id>()
  const getOwner = watchOwner(actionStream, store, () => {
    asked.clear()
    dispatch({ type: TAGS_DISCARD })
  })

  async function onSuggest({ id }: Action<typeof TAGS_SUGGEST_GET>) {
    if (asked.has(id)) return
    asked.add(id)
    const data = await getSuggestions(id)
    // Another person has signed in meanwhile.
    if (!asked.has(id)) return
    if (data) return dispatch({ type: TAGS_SUGGEST_LOADED, id, payload: { data } })
    asked.delete(id)
    dispatch({ type: TAGS_SUGGEST_FAILED, id })
  }

  async function getSuggestions(id: Id) {
    for (let retry = 0; retry <= MAX_RETRY; retry++) {
      await delay(RETRY_TIME * retry)
      if (!asked.has(id)) return
      dispatch({ type: TAGS_SUGGEST_LOADING, id })
      const answer = await request.json(pathOf(id, 'suggested-tags'), { read: readSuggestions })
      if (answer instanceof Failure) return
      if (answer.data) return answer.data
    }
  }

  async function onComplete() {
    const tags = await request.json(`${API}/tags`, { read: readTags })
    // The user can type without help.
    if (!(tags instanceof Failure)) dispatch({ type: TAGS_AUTOCOMPLETE_LOADED, payload: tags })
  }

  const onChange = debounce(() => {
    const { unsaved, saving } = getState().tags
    // A running save must end before the next one of the same photo begins, or the older tags could win.
    const ids = difference(unsaved, saving)
    if (!ids.length || !isSignedIn(getState())) return
    dispatch({ type: TAGS_SAVING, ids })
    for (const id of ids) save(id)
  }, BOUNCE_CHANGE)

  async function save(id: Id) {
    const tags = getAppliedTags(getState(), id) ?? []
    const owner = getOwner()
    const isSameSession = watchSession(store)
    const answer = await request.json(pathOf(id, 'tags'), { method: 'PUT', body: { tags } })
    if (getOwner() !== owner) return
    if (answer instanceof Failure) {
      dispatch({ type: TAGS_SAVE_FAIL, id })
      rejoinIfRefused(store, answer)
      // The next session may succeed where one that has ended did not.
      if (isSameSession()) dispatch(alertFailure(answer))
      else onChange()
      return
    }
    dispatch({ type: TAGS_SAVED, id })
    if (getState().tags.unsaved.includes(id)) onChange()
  }

  actionStream.pipe(ofType(TAGS_SUGGEST_GET)).subscribe(onSuggest)
  actionStream.pipe(ofType(TAGS_AUTOCOMPLETE_GET)).subscribe(onComplete)
  actionStream.pipe(ofType(TAGS_ADD, TAGS_REMOVE, TAGS_SUGGEST_ADD_ALL)).subscribe(onChange)
  actionStream.pipe(ofType(AUTH_OK, AUTH_UPDATE)).subscribe(onChange)
}

const readTags = (tags: unknown): readonly Tag[] | undefined =>
  Array.isArray(tags) ? tags.filter(isString) : undefined

function readSuggestions(body: unknown, status: number): { data?: readonly Tag[] } | undefined {
  if (status === NOT_READY) return {}
  const data = readTags(accepted<{ data: unknown }>(body)?.data)
  return data && { data }
}

export default tagsStream
