import { isEqual } from 'es-toolkit'
import type { Id } from '../../core/api'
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

/** The sizes that stay as they were are the identical objects: a grid works only on what is new. */
function createSizes() {
  let last: { ids?: Ids; sizes: readonly SizedItem[] | null } = { sizes: null }
  return (ids: Ids, media: Media) => {
    if (ids !== last.ids) {
      const { sizes: held } = last
      const sizes = getItemSizes(ids, media)
      last = { ids, sizes: sizes?.map((size, i) => findEqual(size, held?.[i])) ?? null }
    }
    return last.sizes
  }
}
const findEqual = (size: SizedItem, held?: SizedItem) => (held && isEqual(held, size) ? held : size)

/** What a grid lays out: the sizes of its media, and the window. */
export const connectGrid = connect(() => {
  const getSizes = createSizes()
  return ({ media, window }: AppState, { items }: { items?: Ids }) => ({
    sizedItems: getSizes(items, media),
    parentWidth: window.width,
    parentHeight: window.height,
    isLandscape: window.isLandscape,
  })
})
