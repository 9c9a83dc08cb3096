import { isPlainObject, mapValues } from 'es-toolkit'
import type { Id } from '../core/api'
import type { AppState } from '.'
import { type Entities, find } from './entities'

/** The user's likes and follows by id, under the names that these fields have in every record. */
type Choices = Readonly<Record<'liked' | 'following', ReadonlyMap<Id, boolean>>>

/**
 * Keeps optimistic changes over stale answers: likes and follows that have changed since the `known` state also hold for
 * the records in the answer, wherever they stand in it. Posts and comments bring some too. The known state is taken when the
 * request is sent, by `getKnownState`.
 */
export function keepNewerChoices<Answer>(answer: Answer, known: AppState, now: AppState): Answer {
  const choices: Choices = {
    liked: findChanges(known.media, now.media, ({ liked = false }) => liked),
    following: findChanges(known.users, now.users, ({ following = false }) => following),
  }
  return choices.liked.size || choices.following.size ? (renew(answer, choices) as Answer) : answer
}

function findChanges<R>(known: Entities<R>, now: Entities<R>, read: (record: R) => boolean) {
  const changes = new Map<Id, boolean>()
  for (const [name, group] of Object.entries(now.groups)) {
    if (group === known.groups[name]) continue
    for (const [id, record] of Object.entries(group)) {
      const before = find(known, id)
      if (read(record) !== (before !== undefined && read(before))) changes.set(id, read(record))
    }
  }
  return changes
}

/** Authors carry their fields themselves, other records in their attributes. */
function renew(part: unknown, choices: Choices): unknown {
  if (Array.isArray(part)) return part.map((one) => renew(one, choices))
  if (!isPlainObject(part)) return part
  const copy = mapValues(part, (value) => renew(value, choices))
  const id = String(copy['id'])
  const { attributes } = copy
  for (const fields of isPlainObject(attributes) ? [copy, attributes] : [copy])
    for (const [name, chosen] of Object.entries(choices))
      if (name in fields && chosen.has(id)) fields[name] = chosen.get(id)
  return copy
}
