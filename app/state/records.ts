import { isEqual } from 'es-toolkit'

/**
 * Values by a text, which may be any text: a search, a file's name, an id out of a link. Use the functions here
 * for these: every object seems to hold a "constructor", and setting "__proto__" changes the object itself.
 */
export type ByKey<V> = Readonly<Record<string, V>>

export const get = <V>(values: ByKey<V>, key: string): V | undefined =>
  Object.hasOwn(values, key) ? values[key] : undefined

export const set = <V>(values: ByKey<V>, key: string, value: V): ByKey<V> =>
  get(values, key) === value
    ? values
    : Object.fromEntries([...Object.entries(values), [key, value]])

export const keep = <V>(values: ByKey<V>, isKept: (key: string) => boolean): ByKey<V> =>
  Object.fromEntries(Object.entries(values).filter(([key]) => isKept(key)))

export const without = <V>(values: ByKey<V>, keys: readonly string[]): ByKey<V> =>
  keys.some((key) => Object.hasOwn(values, key))
    ? keep(values, (key) => !keys.includes(key))
    : values

/** Lays fields over a record. It stays the identical record when they change nothing. */
export function overlay<R extends object>(record: R, fields: Partial<R>): R {
  const next = { ...record, ...fields }
  return isEqual(next, record) ? record : next
}

export const rename = <V>(values: ByKey<V>, key: string, name: string): ByKey<V> =>
  Object.fromEntries(Object.entries(values).map(([at, value]) => [at === key ? name : at, value]))

export const withoutIndex = <T>(list: readonly T[], index: number): readonly T[] =>
  list.filter((_, place) => place !== index)
