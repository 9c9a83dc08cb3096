import type { Id } from '../../app/core/api'
import type { UserRecord, World } from '../world/world'

/** For whom an answer is made: rights, likes and follows differ from caller to caller. */
export type Viewer = { world: World; me?: UserRecord; origin: string }

export const toTime = (moment: number) => `${new Date(moment).toISOString().slice(0, 19)}Z`

export const slugOf = (title: string) =>
  title
    .toLowerCase()
    .normalize('NFD')
    .replace(/[^\p{L}\p{N}\s-]/gu, '')
    .trim()
    .replace(/\s+/g, '-')

/** Records of a list of ids, without those that are gone. */
export const found = <T>(table: ReadonlyMap<Id, T>, ids: readonly Id[]) =>
  ids.flatMap((id) => {
    const record = table.get(id)
    return record ? [record] : []
  })
