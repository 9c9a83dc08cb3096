import type { ComponentProps } from 'react'
import { getSimilarMedia } from '../../core/actions'
import type { Id } from '../../core/api'
import { mapForScrollLoad } from '../../state/lists/connectList'
import type { Paging } from '../../state/loadStatus'
import { LoadFoot } from '../../ui/loading/LoadFoot'
import { SinglePageGrid } from '../grid/SinglePageGrid'

type Props = Paging & { items: readonly Id[] } & Pick<
    ComponentProps<typeof SinglePageGrid>,
    'style' | 'bindItemPress'
  >

const Similar = ({ items, style, bindItemPress, ...paging }: Props) =>
  items.length > 0 ? (
    <SinglePageGrid items={items} style={style} bindItemPress={bindItemPress} />
  ) : (
    <LoadFoot {...paging} darkMode />
  )

/** Media with the same subject as the medium `id`. */
export const SimilarMedia = mapForScrollLoad('similarMedia', getSimilarMedia)(Similar)
