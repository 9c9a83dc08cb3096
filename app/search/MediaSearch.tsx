import { type ComponentProps, useCallback, useState } from 'react'
import type { navigate } from '../core/actions'
import { trackEvent } from '../core/analytics/track'
import type { Id } from '../core/api'
import { trimLastLetter } from '../core/texts/text'
import { useTranslation } from '../core/texts/translation'
import { MasonryPagedGrid } from '../media/grid/MasonryPagedGrid'
import { openWithCode } from '../media/page/mediaCode'
import type { Vertical } from '../state/search/search'
import { Prerendered } from '../ui/tabs/Prerendered'
import { useWindow } from '../ui/theme/useWindow'
import { connectResults } from './connectResults'
import SearchEmpty from './SearchEmpty'
import SearchFoot from './SearchFoot'

type Props = Omit<ComponentProps<typeof MasonryPagedGrid>, 'bindItemPress' | 'empty' | 'footer'> & {
  vertical: Vertical
  searchKey: string
  /** Changes with the search and its filters. */
  round: string
  navigate: typeof navigate
}

/** The least width of a column, if there are more than two. */
const MIN_COLUMN_WIDTH = 360

/** The photos or the videos that a search has found. */
export function MediaSearch({ vertical, searchKey, round, navigate, ...grid }: Props) {
  const t = useTranslation()
  const { width } = useWindow()
  const handlePress = useCallback(
    (index: number, id: Id) => {
      const property = trimLastLetter(vertical)
      trackEvent({ category: 'search_click', action: searchKey, label: id, property, value: index })
      openWithCode(() => navigate('Media', { id }))
    },
    [vertical, searchKey, navigate],
  )
  /** The medium to which each search was scrolled, for when the user goes back to it. */
  const [places] = useState(() => new Map<string, { current?: Id }>())
  const held = places.get(round) ?? {}
  places.set(round, held)
  return (
    // With other results, the list remounts at its top.
    <Prerendered key={round}>
      <MasonryPagedGrid
        {...grid}
        held={held}
        columns={Math.max(2, Math.trunc(width / MIN_COLUMN_WIDTH))}
        bindItemPress={handlePress}
        reason={t('streams.search.sorry_error')}
        empty={<SearchEmpty vertical={vertical} />}
        footer={<SearchFoot vertical={vertical} />}
      />
    </Prerendered>
  )
}

export const PhotoSearch = connectResults('photos')(MediaSearch)
export const VideoSearch = connectResults('videos')(MediaSearch)
