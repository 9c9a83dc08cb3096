import type { Id } from '../core/api'
import type { AppState } from '.'
import { type Entities, limit } from './entities'
import type { PlainListKey } from './lists/list'
import { type ListRow, lists } from './lists/lists'
import { getMediaById } from './media/media'
import type { SavedKey } from './saved'

/** Android's storage ends at 6 MB, and gives back nothing above 2 MB: then no choice could be saved any more. */
const MAX_RECORDS = 1000

/** What is written down of a slice: of media and people not all that was ever seen, but what the saved lists need. */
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
