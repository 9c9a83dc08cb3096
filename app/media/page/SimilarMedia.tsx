import type { ComponentProps } from 'react'
import { getSimilarMedia } from '../../core/actions'
import type { Id } from '../../core/api'
import { mapForScrollLoad } from '../../state/lists/connectList'
import type { Paging } from '../../state/loadStatus'
import { LoadFoot } from '../../ui/loading/LoadFoot'
import { useShownStatus } from '../../ui/loading/useShownStatus'
import { SinglePageGrid } from '../grid/SinglePageGrid'

type Props = Paging & { items: readonly Id[] } & Pick<
    ComponentProps<typeof SinglePageGrid>,
    'style' | 'bindItemPress'
  >

function Similar({ items, style, bindItemPress, ...paging }: Props) {
  // Most people never come so far down: it loads without a sign.
  const isLoading = useShownStatus(paging.status) === 'loading'
  if (items.length > 0)
    return <SinglePageGrid items={items} style={style} bindItemPress={bindItemPress} />
  return isLoading ? null : <LoadFoot {...paging} darkMode />
}

/** Where the subject of the medium `id` leads. */
export const SimilarMedia = mapForScrollLoad('similarMedia', getSimilarMedia)(Similar)
