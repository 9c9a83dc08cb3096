import type { StyleProp, ViewStyle } from 'react-native'
import { addToCollection, navigate, removeFromCollection } from '../core/actions'
import type { Id } from '../core/api'
import type { AppState } from '../state'
import { type CollectionRecord, getCollectionById } from '../state/collectionDetails'
import { connect } from '../state/connect'
import { getItems } from '../state/lists/listView'
import { getMediaById } from '../state/media/media'

/** What every card of a collection shows. */
export type CardProps = Partial<CollectionRecord> & {
  /** Whether the collection contains the medium that someone wants to collect. */
  isMediaInCollection?: boolean
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

type Own = {
  id: Id
  /** The medium that a press puts into the collection, or takes out. Without one, a press opens the collection. */
  mediaId?: Id
}

const isIn = (state: AppState, { id, mediaId }: Required<Own>) =>
  Boolean(getMediaById(state, mediaId)?.collection_ids?.includes(id)) ||
  getItems(state, 'collectionMedia', id).includes(mediaId)

export const connectCollectionCard = connect(
  (state: AppState, { id, mediaId }: Own) => ({
    collection: getCollectionById(state, id),
    isMediaInCollection: mediaId === undefined ? undefined : isIn(state, { id, mediaId }),
  }),
  {
    add: addToCollection,
    remove: removeFromCollection,
    open: (id: Id) => navigate('Collection', { id }),
  },
  ({ collection, isMediaInCollection }, { add, remove, open }, { id, mediaId, ...own }: Own) => ({
    ...collection,
    isMediaInCollection,
    ...own,
    onPress() {
      if (mediaId === undefined) open(id)
      else if (isMediaInCollection) remove(mediaId, id)
      else add(mediaId, id)
    },
  }),
)
