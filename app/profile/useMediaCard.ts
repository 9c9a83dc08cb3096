import { isNotNil } from 'es-toolkit'
import { shallowEqual, useSelector } from 'react-redux'
import type { Id } from '../core/api'
import type { AppState } from '../state'
import type { ListKey } from '../state/lists/list'
import { getItems, getList } from '../state/lists/listView'
import { getMediaById } from '../state/media/media'

/** The preview and the count of a list of media, such as the likes, for its card among the collections. */
export function useMediaCard(list: ListKey, id?: Id) {
  const preview_images = useSelector((state: AppState) => getImages(state, list, id), shallowEqual)
  const collection_media_count = useSelector(
    (state: AppState) => getList(state, list, id).pagination.total_results ?? 0,
  )
  return { preview_images, collection_media_count }
}

const getImages = (state: AppState, ...list: [ListKey, Id?]) =>
  getItems(state, ...list)
    .slice(0, 4)
    .map((item) => {
      const medium = typeof item === 'string' ? getMediaById(state, item) : undefined
      return medium?.video?.thumbnail?.small ?? medium?.image?.small
    })
    .filter(isNotNil)
