import { isEqual, isNotNil, mapValues, pickBy, union } from 'es-toolkit'
import type { Id, Time } from '../core/api'
import { getExpireKey } from './expiry'
import { type ByKey, get, without } from './records'

/**
 * Normalised records of the service: each is held once, by its id. They are split into groups, since every change
 * copies the object that it is in: without groups, a like would copy ten thousand entries.
 */
export type Entities<R> = {
  readonly groups: ByKey<ByKey<R>>
  /** When a saved copy is too old to use. */
  readonly expires?: Time
}

export const noEntities: Entities<never> = { groups: {} }

/** The saved copy, if there is one. A copy that has expired is empty. */
export const restore = <R>(entities: Entities<R>, saved: Partial<Entities<R>> | undefined) =>
  saved ? { ...noEntities, ...saved } : entities

/**
 * Counts from the first record: later ones don't prolong the life of those before them, until it is over. An app may run
 * for days.
 */
export const expireIn = <R>(entities: Entities<R>, hours: number): Entities<R> =>
  Date.parse(entities.expires ?? '') > Date.now()
    ? entities
    : { ...entities, expires: getExpireKey(hours) }

const groupOf = (id: Id) => id.slice(-2)

export function find<R>({ groups }: Entities<R>, id: Id | null | undefined): R | undefined {
  const group = id && get(groups, groupOf(id))
  return group ? get(group, id) : undefined
}

export const holdsAll = (entities: Partial<Entities<unknown>> = {}, ids: readonly Id[]) =>
  ids.every((id) => find({ ...noEntities, ...entities }, id))

export const getIds = ({ groups }: Entities<unknown>): readonly Id[] =>
  Object.values(groups).flatMap(Object.keys)

/** Copies the table of groups once, however many records are new. */
function put<R>(entities: Entities<R>, records: ReadonlyMap<Id, R>): Entities<R> {
  if (records.size === 0) return entities
  const changed: Record<string, ByKey<R>> = {}
  for (const [id, record] of records) {
    const group = groupOf(id)
    changed[group] = { ...(changed[group] ?? get(entities.groups, group)), [id]: record }
  }
  return { ...entities, groups: { ...entities.groups, ...changed } }
}

/** Stores a record for each item, made of the item and what is held already. An equal record stays identical. */
export function store<R, Item extends { id: Id }>(
  entities: Entities<R>,
  items: readonly Item[],
  toRecord: (item: Item, held: R | undefined) => R,
): Entities<R> {
  const changed = new Map<Id, R>()
  for (const item of items) {
    // Records inside others may come without an id. Nothing could refer to them.
    if (!item.id) continue
    const held = changed.get(item.id) ?? find(entities, item.id)
    const record = toRecord(item, held)
    if (!isEqual(held, record)) changed.set(item.id, record)
  }
  return put(entities, changed)
}

/** Keeps at most `most` records: those that `getFirst` names, then any others. */
export function limit<R>(
  entities: Entities<R>,
  most: number,
  getFirst: () => readonly Id[],
): Entities<R> {
  const all = getIds(entities)
  if (all.length <= most) return entities
  const kept = new Map<Id, R>()
  for (const id of union(getFirst(), all)) {
    const record = find(entities, id)
    if (record) kept.set(id, record)
    if (kept.size === most) break
  }
  return put({ ...entities, groups: {} }, kept)
}

/** Changes a record; an unknown id changes nothing. */
export function change<R>(entities: Entities<R>, id: Id, toRecord: (held: R) => R): Entities<R> {
  const held = find(entities, id)
  if (!held) return entities
  const record = toRecord(held)
  return isEqual(held, record) ? entities : put(entities, new Map([[id, record]]))
}

export function remove<R>(entities: Entities<R>, id: Id): Entities<R> {
  if (!find(entities, id)) return entities
  const group = groupOf(id)
  const records = without(get(entities.groups, group) ?? {}, [id])
  return { ...entities, groups: { ...entities.groups, [group]: records } }
}

/** Changes every record. Those for which `toRecord` returns nothing are dropped. */
export const changeAll = <R>(
  entities: Entities<R>,
  toRecord: (held: R) => R | undefined,
): Entities<R> => ({
  ...entities,
  groups: mapValues(
    entities.groups,
    (records) => pickBy(mapValues(records, toRecord), isNotNil) as ByKey<R>,
  ),
})
