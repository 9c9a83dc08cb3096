import type { Id } from '../core/api'
import type { AppState } from '.'
import { type Entities, limit } from './entities'
import type { PlainListKey } from './lists/list'
import { type ListRow, lists } from './lists/lists'
import { getMediaById } from './media/media'
import type { SavedKey } from './saved'

/** Android's storage holds 6 MB, and can't read a value above 2 MB. Once it is full, not even settings can be saved. */
const MAX_RECORDS = 1000

/** What is saved of a slice. Of media and people that is a limited number, first those that the saved lists need. */
export function toSaved(key: SavedKey, slice: unknown, state: AppState): unknown {
  if (key !== 'media' && key !== 'users') return slice
  return limit(slice as Entities<unknown>, MAX_RECORDS, () => getNeeded(state)[key])
}

function getNeeded(state: AppState) {
  const getIds = (isMeant: (row: ListRow) => boolean) =>
    Object.entries<ListRow>(lists)
      .filter(([, row]) => row.expire && isMeant(row))
      .flatMap(([key]) => Object.values(state[key as PlainListKey].pages).flat() as Id[])

  const media = [
    ...Object.values(state.monthlyStats).flatMap(({ top_media = [] }) => top_media),
    ...getIds((row) => row.media === true),
  ]
  const authors = media.flatMap((id) => getMediaById(state, id)?.user ?? [])
  return { media, users: [...getIds(({ records }) => records === 'users'), ...authors] }
}
