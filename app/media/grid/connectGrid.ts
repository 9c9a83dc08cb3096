import type { Id } from '../../core/api'
import { scrollBarWidth } from '../../platform/scrollBar'
import type { AppState } from '../../state'
import { connect } from '../../state/connect'
import { find } from '../../state/entities'
import type { Media } from '../../state/media/media'
import type { SizedItem } from './packing'

type Ids = readonly Id[] | null | undefined

/** For media whose size is not known yet. */
const SIZE = 250

/** Media that the app doesn't hold are left out. */
export const getItemSizes = (ids: Ids, media: Media): readonly SizedItem[] | null =>
  ids?.flatMap((id) => {
    const medium = find(media, id)
    if (!medium) return []
    const { width, height } = medium
    return { id, width: width ?? SIZE, height: height ?? SIZE, processing: !width }
  }) ?? null

/** A general comparison would take a whole frame for a long list. */
const isSame = (a: SizedItem, b?: SizedItem) =>
  a.id === b?.id && a.width === b.width && a.height === b.height && a.processing === b.processing

/**
 * A memoised selector. The sizes that stay as they were are the identical objects, and so is their list when all of
 * them do: a grid works only on what is new.
 */
function createSizes() {
  let last: { ids?: Ids; media?: Media; sizes: readonly SizedItem[] | null } = { sizes: null }
  return (ids: Ids, media: Media) => {
    if (ids === last.ids && media === last.media) return last.sizes
    const held = last.sizes
    const sizes = getItemSizes(ids, media)?.map((size, i) => {
      const before = held?.[i]
      return before && isSame(size, before) ? before : size
    })
    const isChanged = sizes?.length !== held?.length || sizes?.some((size, i) => size !== held?.[i])
    last = { ids, media, sizes: isChanged ? (sizes ?? null) : held }
    return last.sizes
  }
}

/**
 * What a grid lays out: the sizes of its media, and the window. The grid stands beside a scroll bar: with any other width,
 * each photo would be fetched again once the grid has been measured.
 */
export const connectGrid = connect(() => {
  const getSizes = createSizes()
  return ({ media, window }: AppState, { items }: { items?: Ids }) => ({
    sizedItems: getSizes(items, media),
    parentWidth: window.width - scrollBarWidth,
    parentHeight: window.height,
    isLandscape: window.isLandscape,
  })
})
