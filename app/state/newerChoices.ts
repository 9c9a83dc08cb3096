import { isPlainObject, mapValues, pick } from 'es-toolkit'
import type { Id } from '../core/api'
import type { AppState } from '.'
import { change, type Entities, find } from './entities'

type Chosen = { readonly choices?: number }

/** Changes what the user chooses, such as a like. It is counted, since a like that was undone is a newer choice, too. */
export const choose = <R extends Chosen>(
  entities: Entities<R>,
  id: Id,
  toRecord: (held: R) => R,
): Entities<R> =>
  change(entities, id, (held) => ({ ...toRecord(held), choices: (held.choices ?? 0) + 1 }))

/** What the user has chosen, by id, under the names that these fields have wherever the record stands in an answer. */
type Choices = ReadonlyMap<Id, object>

/**
 * Keeps optimistic changes over stale answers: what the user has chosen since the `known` state also holds for the records
 * in the answer, wherever they stand in it. Posts and comments bring some too. The known state is taken when the request is
 * sent, by `getKnownState`.
 */
export function keepNewerChoices<Answer>(answer: Answer, known: AppState, now: AppState): Answer {
  const newer = [
    findNewer(known.media, now.media, ['liked', 'reactions', 'collection_ids']),
    findNewer(known.users, now.users, ['following']),
    findNewer(known.meetupEventDetails, now.meetupEventDetails, ['joined']),
  ]
  return newer.some(({ size }) => size) ? (renew(answer, newer) as Answer) : answer
}

function findNewer<R extends Chosen>(
  known: Entities<R>,
  now: Entities<R>,
  fields: (keyof R)[],
): Choices {
  const newer = new Map<Id, object>()
  for (const [name, group] of Object.entries(now.groups)) {
    if (group === known.groups[name]) continue
    for (const [id, record] of Object.entries(group))
      if (record.choices !== find(known, id)?.choices) newer.set(id, pick(record, fields))
  }
  return newer
}

/** Authors carry their fields themselves, other records in their attributes. */
function renew(part: unknown, newer: readonly Choices[]): unknown {
  if (Array.isArray(part)) return part.map((one) => renew(one, newer))
  if (!isPlainObject(part)) return part
  const copy = mapValues(part, (value) => renew(value, newer))
  const id = String(copy['id'])
  const { attributes } = copy
  for (const fields of isPlainObject(attributes) ? [copy, attributes] : [copy])
    for (const choices of newer)
      for (const [name, chosen] of Object.entries(choices.get(id) ?? {}))
        if (name in fields) fields[name] = chosen
  return copy
}
